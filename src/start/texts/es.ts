/*
 * Gives the Spanish wording for the texts of the app's start, under the keys that the English
 * catalog sets. Both imports are types only and vanish at build time, so loading Spanish doesn't
 * load English.
 */
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The type ties this object to the English keys, but it can't see meaning: when an English text
 * changes what it promises or asks, this one has to be changed by hand. The texts address the
 * reader formally ("Cierre", "su diario"), and a new one should keep to that. An entry is
 * "registro" throughout, and "Abrir" on the button takes up "se abrirá" from the warning above it.
 */
export const es: Translation<typeof en> = {
  already_open_title: 'Brelvio ya está abierto',
  already_open_text:
    'Cierre la otra pestaña o ventana y Brelvio se abrirá aquí. Así no se pierde ningún registro.',
  one_tab_title: 'Use una sola pestaña',
  one_tab_text:
    'En esta dirección el navegador no puede saber si Brelvio está abierto dos veces. Dos pestañas sobrescribirían sus registros entre sí.',
  storage_blocked_title: 'Su navegador no puede guardar el diario',
  storage_blocked_text:
    'Brelvio guarda su diario en este navegador, pero los ajustes no lo permiten. Permita las cookies y los datos de este sitio y vuelva a cargar la página.',
  unreadable_title: 'No se ha podido leer su diario',
  unreadable_text:
    'No se ha cambiado ni borrado nada. Inténtelo de nuevo. Si no funciona, reinicie el dispositivo.',
  unreadable_retrying: 'Leyendo…',
  unreadable_continue_button: 'Continuar igualmente',
  unreadable_warning:
    'Brelvio se abrirá con lo que pueda leer. Pueden faltar registros, elementos de listas o medicamentos, y lo que cambie puede sustituir lo que no se pudo leer.',
  unreadable_warning_button: 'Abrir',
  loss_title: 'Algo no se ha podido leer',
  loss_text:
    'Una parte de lo que Brelvio guardó en este dispositivo no se ha podido leer; el resto se conserva. Revise sus registros, listas y medicamentos. Si tiene una cuenta, la próxima sincronización recuperará lo guardado en ella.',
  failure_title: 'Algo ha salido mal',
  failure_text: 'Brelvio tiene que reiniciarse. Al reiniciar no se borra nada.',
  failure_restart_button: 'Reiniciar',
  failure_reset_text:
    'Si sigue ocurriendo, restablezca el filtro, las tarjetas de inicio, las opciones del informe y la guía. Su diario queda como está.',
  failure_reset_button: 'Restablecer y reiniciar',
};
