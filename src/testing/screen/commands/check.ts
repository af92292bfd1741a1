// Opens every screen on one phone, and prints what can't be read or pressed, each with its place after a tab.
import { findFaults } from '../faults/findFaults';
import { openAllScreens } from '../openScreens';
import { startApp } from '../startApp';
import { becomeNext, users } from '../users';
import { readOptions } from './options';
import { run } from './run';

run(async (print) => {
  const app = await startApp(readOptions().phone);
  for (const user of users) {
    await becomeNext(app, user);
    await openAllScreens(app, (path) => {
      for (const fault of findFaults(app.screen)) print(`${fault}\t${path.join('/')} (${user})`);
    });
  }
  app.crashes.forEach(print);
});
