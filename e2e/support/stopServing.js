module.exports = () => globalThis.closeBuildServer();
