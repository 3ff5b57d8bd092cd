import { registerRootComponent } from 'expo';
import { installGlobalLogger } from './src/app/log/logger';
import { installShims } from './src/app/start/shims';

installShims();
installGlobalLogger();

// Loaded only now, so that every module of the app finds the shims.
registerRootComponent(require('./src/app/App').App);
