import './src/core/start/entry';
