const { getDefaultConfig } = require('expo/metro-config');
const generate = require('./scripts/generate.cjs');

generate();

module.exports = getDefaultConfig(__dirname);
