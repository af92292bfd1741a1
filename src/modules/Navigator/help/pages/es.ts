/*
 * Supplies the Spanish wording of the help and legal pages, in the shape derived from the English
 * text. The function receives the labels, writes them into its sentences and returns a new object
 * on each call, with no shared state. Its only import is a type, which is erased when compiled, so
 * using Spanish does not load the English strings. Control never passes between the two languages
 * at run time: the link is the compile-time check that each page is there and has as many sections
 * as its English counterpart.
 */
import type { Pages } from './en';

/**
 * The `Pages` annotation gives `label` its type and makes the compiler read each array as a tuple.
 * Drop one of the 12 `userGuide` entries and the assignment fails, because 11 elements don't fit a
 * tuple of 12. Position is up to the editor: index 8 is the doctor's report in both languages, and
 * moving it would still compile. The labels passed in should be the Spanish ones, since sentences
 * quote them as the words to tap and the type can't tell one language from another. Quoted labels
 * stand directly inside « and », and the reader is addressed formally as "usted" throughout.
 */
export const es: Pages = (label) => ({
  draft: 'Borrador. El operador de Brelvio sustituirá este texto por el definitivo.',
  userGuide: [
    {
      title: 'Anotar el dolor',
      text: `En la pantalla de inicio, indique la intensidad del dolor y toque «${label.addRecord}». Con la intensidad basta. Si tiene fuerzas, añada dónde le duele, cómo es el dolor y qué le ha ayudado. Después, guarde.`,
    },
    {
      title: 'Repasar el día',
      text: `En cuanto haya anotado su dolor, la pantalla de inicio ofrece también «${label.addReflection}». Con ello resume el día entero. Anote también los días buenos: muestran qué le sienta bien.`,
    },
    {
      title: 'Sus propias palabras',
      text: 'En cada lista puede añadir sus propios elementos, ocultar los que no usa y poner arriba los más frecuentes.',
    },
    {
      title: 'Medicamentos y enfermedades',
      text: `La foto de la parte superior de la pantalla de inicio abre «${label.profile}», con las dos listas. Abra una, toque «${label.addNew}» y busque el nombre. La búsqueda necesita internet. Después podrá anotar en un registro de dolor qué tomó y si le ayudó.`,
    },
    {
      title: 'Encontrarlo de nuevo',
      text: `Sus registros están en «${label.results}», «${label.records}». Toque uno para leerlo entero. Con sus tres puntos puede corregirlo, copiarlo o eliminarlo. El periodo decide qué días se muestran, y el filtro, arriba a la derecha, qué registros.`,
    },
    {
      title: 'Ver qué le ayuda',
      text: `En «${label.results}», «${label.insights}» resume el periodo, «${label.charts}» muestra lo que más se repite, y «${label.calendar}» y «${label.timeline}» muestran sus días buenos y malos. El filtro también se aplica aquí.`,
    },
    {
      title: 'Recibir recordatorios',
      text: `En «${label.menu}», «${label.settings}», «${label.reminders}» elige cuándo le pregunta Brelvio por su dolor. Toque el recordatorio para anotarlo en el momento. El idioma y el tema oscuro también están en los ajustes.`,
    },
    {
      title: 'Poner el diario a salvo',
      text: `Con una cuenta, su diario se guarda también en el servidor y es el mismo en todos sus dispositivos. Elija «${label.menu}», «${label.logIn}», «${label.register}», abra el enlace del correo e inicie sesión. Lo que ya ha escrito se conserva. Brelvio sincroniza por sí solo; con «${label.sync}», encima de sus últimos registros en la pantalla de inicio, lo hace al instante.`,
    },
    {
      title: 'Un informe para su médico',
      text: `Con una cuenta, en «${label.reports}» puede crear un PDF con los días y las secciones que elija. Recibirá un correo cuando esté listo.`,
    },
    {
      title: 'Entender el dolor',
      text: `Si su cuenta lo incluye, «${label.guide}» ofrece artículos y programas. Necesita internet.`,
    },
    {
      title: 'Cuestionarios de su clínica',
      text: `Si su cuenta pertenece a una clínica y esta tiene preguntas para usted, las encontrará en «${label.menu}», «${label.questionnaires}». Para abrirlos y enviarlos necesita internet.`,
    },
    {
      title: 'Pregúntenos',
      text: `¿Algo no funciona o no queda claro? Escríbanos: «${label.menu}», «${label.contact}».`,
    },
  ],
  faq: [
    {
      title: '¿Necesito una cuenta o conexión a internet?',
      text: `No para el diario, sus gráficos ni los recordatorios. Buscar un medicamento o una enfermedad necesita internet. La sincronización, los informes, ${label.guide} y los cuestionarios necesitan además una cuenta.`,
    },
    {
      title: '¿Dónde están mis registros?',
      text: 'En este dispositivo y, con una cuenta, también en el servidor una vez sincronizados. Sin cuenta no hay ninguna copia, tampoco en la nube de Android: si elimina la aplicación o pierde el dispositivo, se pierden.',
    },
    {
      title: '¿Cómo me paso a un teléfono nuevo?',
      text: `Toque «${label.sync}» en el antiguo e inicie sesión en el nuevo. Vuelva a poner allí sus recordatorios. Sin cuenta, solo la transferencia directa de teléfono a teléfono (desde Android 9) puede llevarse el diario.`,
    },
    {
      title: 'Olvidé anotar algo. ¿Puedo añadirlo más tarde?',
      text: 'Sí. Abra un nuevo registro y cambie la hora a la del comienzo del dolor.',
    },
    {
      title: 'Me equivoqué. ¿Puedo corregirlo?',
      text: `Sí. En «${label.results}», toque los tres puntos del registro y elija «${label.edit}».`,
    },
    {
      title: 'Me faltan registros. ¿Dónde están?',
      text: `Revise el periodo y el filtro en «${label.results}»: ambos pueden ocultar registros. Si los escribió en otro dispositivo, toque «${label.sync}» allí y después aquí.`,
    },
    {
      title: '¿Por qué mi recordatorio llega tarde o no llega?',
      text: 'En los ajustes del teléfono, permita a Brelvio las notificaciones y, si aparece la opción, las alarmas y recordatorios. El ahorro de energía también puede retrasarlos. En un navegador solo llegan mientras Brelvio está abierto.',
    },
    {
      title: 'Olvidé mi contraseña. ¿Qué hago?',
      text: `Al iniciar sesión, elija «${label.resetPassword}». Recibirá un correo con un enlace.`,
    },
    {
      title: '¿Qué pasa si cierro la sesión?',
      text: 'Brelvio envía primero lo que falta por sincronizar y le pregunta si no lo consigue. Después quita el diario de este dispositivo. Lo recuperará al volver a iniciar sesión.',
    },
    {
      title: '¿Cómo elimino mi cuenta?',
      text: `En «${label.profile}», «${label.account}», «${label.deleteAccount}». Se elimina también su diario y no se puede deshacer.`,
    },
    {
      title: '¿Alguien lee lo que escribo?',
      text: 'Nadie vigila su diario ni responde a él. Las respuestas de un cuestionario van a su clínica. Muestre usted sus registros o un informe a su médico y, en una emergencia, llame al número de emergencias.',
    },
  ],
  eula: [
    {
      title: 'Uso de Brelvio',
      text: 'Puede usar Brelvio en sus propios dispositivos para su propio diario. No puede venderlo ni presentarlo como obra suya.',
    },
    {
      title: 'No es un producto sanitario',
      text: 'Brelvio le ayuda a recordar su dolor y a describirlo. No hace diagnósticos ni sustituye ningún tratamiento. Sus gráficos, informes, artículos y lista de medicamentos no son consejo médico. Hable con su médico antes de cambiar su medicación y no dependa de un recordatorio para tomarla.',
    },
    {
      title: 'En una emergencia',
      text: 'Llame de inmediato al número de emergencias de su país. Nadie vigila lo que escribe aquí y Brelvio no pide ayuda por usted.',
    },
    {
      title: 'Sus registros',
      text: 'Le pertenecen a usted. Proteja su dispositivo con un bloqueo de pantalla. Sin cuenta, si pierde el dispositivo, pierde también el diario.',
    },
    {
      title: 'Su cuenta',
      text: 'La cuenta es opcional. No comparta su contraseña: quien la tenga puede leer su diario. Puede eliminar la cuenta en cualquier momento.',
    },
    {
      title: 'Responsabilidad',
      text: 'Hacemos Brelvio con cuidado, pero no podemos prometer que nunca falle. Respondemos según lo que disponga la ley de su país.',
    },
    {
      title: 'Cambios',
      text: 'Si este contrato cambia, la aplicación le pedirá que acepte la nueva versión.',
    },
  ],
  privacyPolicy: [
    {
      title: 'En este dispositivo',
      text: 'Sus registros de dolor, resúmenes del día, medicamentos, enfermedades, listas y ajustes y, con una cuenta, también su perfil y sus cuestionarios. Brelvio no tiene bloqueo propio: use el bloqueo de pantalla. El diario no entra en la copia en la nube de Android; desde Android 9 sí pasa en una transferencia directa de teléfono a teléfono.',
    },
    {
      title: 'Sin cuenta',
      text: 'Sus registros no se envían a ningún sitio. Cuando busca un medicamento, una marca o una enfermedad, lo que escribe va al servidor del operador; si busca una marca, también el nombre del medicamento. Si la aplicación puede recibir mensajes push, obtiene de Google una dirección para ellos y se la da al servidor. En cada petición, el servidor ve su dirección IP, su idioma y la versión de la aplicación.',
    },
    {
      title: 'Con una cuenta',
      text: 'El servidor recibe su correo electrónico, un valor calculado a partir de su contraseña, su zona horaria y el identificador, la marca, el modelo y la versión del sistema de su dispositivo. Guarda todo su diario, también lo escrito antes de iniciar sesión: registros, listas, medicamentos y enfermedades. Guarda además su perfil y su foto, sus suscripciones, cuáles de estos textos aceptó y si valoró la aplicación. Las búsquedas y la dirección push quedan entonces vinculadas a su cuenta.',
    },
    {
      title: 'Google y Facebook',
      text: 'Si inicia sesión con uno de ellos o lo vincula, ese servicio sabrá que usa Brelvio, y el servidor recibirá de él su identificador, nombre, correo y foto. El servicio no recibe nada de su diario.',
    },
    {
      title: 'Informes',
      text: 'El servidor los crea con su diario y el filtro elegido, los guarda y le avisa por correo y con un mensaje push. Un informe descargado es un archivo normal: queda en el dispositivo hasta que usted lo elimine.',
    },
    {
      title: label.guide,
      text: 'El servidor guarda lo que abre, termina y marca, sus comentarios, y su progreso y sus respuestas en los programas. Las páginas pueden cargar imágenes y vídeos de terceros, como YouTube, que entonces ven su dirección IP y lo que se ha cargado.',
    },
    {
      title: 'Cuestionarios',
      text: 'Cuando envía uno, el servidor guarda sus respuestas para su clínica, con la hora y el tiempo que tardó. Hasta entonces se quedan en este dispositivo.',
    },
    {
      title: 'Informes de uso y de fallos',
      text: `Esta versión no envía ninguno. Si el operador los activa, indican qué pantallas y funciones usa y qué falló, nunca lo que usted escribe. Los de fallos llevan el número de su cuenta. Puede rechazar ambos en «${label.settings}», «${label.privacy}».`,
    },
    {
      title: 'Cuando nos escribe',
      text: 'El correo indica su dispositivo, la versión de la aplicación y el número de su cuenta. Verá el texto completo antes de enviarlo.',
    },
    {
      title: 'Cerrar sesión y eliminar',
      text: `«${label.logOut}» quita su diario y su perfil de este dispositivo; los ajustes y los recordatorios se quedan, y el servidor lo conserva todo. De un registro eliminado solo conserva el tipo y las fechas. «${label.deleteAccount}» borra sus datos del servidor y de este dispositivo; en los demás, cierre usted la sesión. Eliminar la aplicación borra el diario de este dispositivo, pero no su cuenta.`,
    },
  ],
});
