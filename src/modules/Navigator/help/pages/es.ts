import type { Pages } from './en';

export const es: Pages = {
  draft: 'Borrador. El operador de Brelvio sustituirá este texto por el definitivo.',
  userGuide: [
    {
      title: 'Anotar el dolor',
      text: 'En la pantalla de inicio, indique la intensidad del dolor y abra un nuevo registro. Con la intensidad basta. Si tiene fuerzas, añada dónde le duele, cómo es el dolor y qué le ha ayudado. Después, guarde.',
    },
    {
      title: 'Repasar el día',
      text: 'La reflexión diaria resume el día entero, también los días buenos: muestran qué le sienta bien.',
    },
    {
      title: 'Encontrarlo de nuevo',
      text: 'Sus entradas están en «Resultados». Pulse una para leerla entera. Con sus tres puntos puede corregirla, copiarla o eliminarla. El intervalo de fechas decide qué días se muestran.',
    },
    {
      title: 'Sus propias palabras',
      text: 'En cada lista puede añadir sus propios valores, ocultar los que no usa y poner arriba los más frecuentes.',
    },
    {
      title: 'Pregúntenos',
      text: '¿Algo no funciona o no queda claro? Escríbanos: en el menú, «Contacto».',
    },
  ],
  faq: [
    {
      title: '¿Necesito una cuenta o conexión a internet?',
      text: 'No. Puede llevar todo su diario sin ninguna de las dos.',
    },
    {
      title: '¿Dónde están mis entradas?',
      text: 'En este dispositivo. Mientras no inicie sesión, no hay copia en ningún otro sitio: si elimina la aplicación o pierde el dispositivo, se pierden.',
    },
    {
      title: 'Olvidé anotar algo. ¿Puedo añadirlo más tarde?',
      text: 'Sí. Abra un nuevo registro y cambie la hora a la del comienzo del dolor.',
    },
    {
      title: 'Me equivoqué. ¿Puedo corregirlo?',
      text: 'Sí. En «Resultados», pulse los tres puntos de la entrada y elija «Editar».',
    },
    {
      title: '¿Alguien lee lo que escribo?',
      text: 'No. Muestre usted sus entradas a su médico y, en una emergencia, llame al número de emergencias.',
    },
  ],
  eula: [
    {
      title: 'Uso de Brelvio',
      text: 'Puede usar Brelvio en sus propios dispositivos para su propio diario. No puede venderlo ni presentarlo como obra suya.',
    },
    {
      title: 'No es un producto sanitario',
      text: 'Brelvio le ayuda a recordar su dolor y a describirlo. No hace diagnósticos ni sustituye ningún tratamiento. Hable con su médico antes de cambiar su medicación.',
    },
    {
      title: 'En una emergencia',
      text: 'Llame de inmediato al número de emergencias de su país. Nadie vigila lo que escribe aquí y Brelvio no pide ayuda por usted.',
    },
    {
      title: 'Sus entradas',
      text: 'Le pertenecen a usted. Proteja su dispositivo con un bloqueo de pantalla y recuerde que, si lo pierde, puede perder también el diario.',
    },
    {
      title: 'Responsabilidad',
      text: 'Hacemos Brelvio con cuidado, pero no podemos prometer que nunca falle. Respondemos según lo que disponga la ley de su país.',
    },
    {
      title: 'Cambios',
      text: 'Si este acuerdo cambia, la aplicación le pedirá que acepte la nueva versión.',
    },
  ],
  privacyPolicy: [
    {
      title: 'Qué se guarda',
      text: 'Sus registros de dolor, reflexiones, medicamentos, afecciones y sus propias listas. Se guardan en este dispositivo.',
    },
    {
      title: 'Qué se envía',
      text: 'Mientras no inicie sesión, nada de su diario sale de este dispositivo. Si inicia sesión en una cuenta, su diario se guarda también en el servidor del operador para que pueda recuperarlo.',
    },
    {
      title: 'Informes de uso y de fallos',
      text: 'Los informes anónimos de uso y de fallos nos ayudan a encontrar errores. Nunca contienen lo que usted escribe. En los ajustes decide si se envían.',
    },
    {
      title: 'Cuando nos escribe',
      text: 'El correo indica su dispositivo y la versión de la aplicación. Verá el texto completo antes de enviarlo.',
    },
    {
      title: 'Eliminar',
      text: 'Puede eliminar cada entrada. Si elimina la aplicación, desaparece todo lo que guardó en este dispositivo.',
    },
  ],
};
