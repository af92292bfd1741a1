import './src/start/main';
