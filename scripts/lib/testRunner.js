// Jest gives a worker half a second to end, and then complains. On a busy machine Node takes longer to give back all
// its memory, so a worker that has done its work leaves that to the system.
process.on('removeListener', (event) => {
  if (event === 'message' && process.send) process.kill(process.pid, 'SIGKILL');
});

module.exports = require('jest-circus/runner');
