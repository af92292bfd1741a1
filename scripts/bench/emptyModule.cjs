// Stands in for a module of Node that a library imports but never uses in a browser.
module.exports = {};
