import { AlertLayer } from './AlertLayer';
import { ToastLayer } from './ToastLayer';
import { TouchShield } from './TouchShield';

/** Where `Toast` and `Alert` appear. Stands once at the root, after the app, inside the theme provider. */
export function MessageLayers() {
  return (
    <>
      <TouchShield />
      <ToastLayer />
      <AlertLayer />
    </>
  );
}
