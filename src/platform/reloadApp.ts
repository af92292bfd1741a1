/** Runs the app's JavaScript anew, as after a start. What isn't stored is gone. */
export { reloadAppAsync as reloadApp } from 'expo';
