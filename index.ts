// The package's own entry would bring its native modules' code into the browser's first script.
import registerRootComponent from 'expo/build/launch/registerRootComponent';
import { installGlobalLogger } from './src/app/log/logger';
import { installShims } from './src/app/start/shims';

installShims();
installGlobalLogger();

// Loaded only now, so that every module of the app finds the shims.
registerRootComponent(require('./src/app/App').App);
