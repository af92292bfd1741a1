/*
 * Spanish texts for the connection and log-in errors and the update prompt, under the keys of
 * `en`. A key renamed there has to be renamed here too.
 */
import type { Translation } from '../../catalogs/StringCatalog';
import type { en } from './en';

export const es: Translation<typeof en> = {
  error_in_data_connection: 'No hay conexión con el servidor',
  error_not_logged_in: 'No ha iniciado sesión',
  error_app_need_to_be_updated_title: 'Actualice la aplicación para sincronizar',
  error_app_need_to_be_updated_message:
    'Hemos hecho cambios en la aplicación. Sus datos no se sincronizarán hasta que la actualice.',
  error_app_need_to_be_updated_update_button: 'Actualizar',
  error_app_need_to_be_updated_close_button: 'Más tarde',
};
