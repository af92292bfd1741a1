import { AlertLayer } from './layers/AlertLayer';
import { ToastLayer } from './layers/ToastLayer';

/** Where `Toast` and `Alert` appear. Stands once at the root, after the app, inside the theme provider. */
export function MessageLayers() {
  return (
    <>
      <ToastLayer />
      <AlertLayer />
    </>
  );
}
