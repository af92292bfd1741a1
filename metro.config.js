const { getDefaultConfig } = require('expo/metro-config');
const writeBuildValues = require('./scripts/writeBuildValues.cjs');

writeBuildValues();

module.exports = getDefaultConfig(__dirname);
