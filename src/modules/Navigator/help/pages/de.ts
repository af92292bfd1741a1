import type { Pages } from './en';

export const de: Pages = {
  draft: 'Entwurf. Der Betreiber von Brelvio ersetzt diesen Text durch den endgültigen.',
  userGuide: [
    {
      title: 'Schmerzen festhalten',
      text: 'Stellen Sie auf der Startseite ein, wie stark Ihre Schmerzen sind, und öffnen Sie einen neuen Schmerzeintrag. Die Stärke genügt. Wenn Sie die Kraft haben, ergänzen Sie, wo es weh tut, wie es sich anfühlt und was geholfen hat. Dann speichern Sie.',
    },
    {
      title: 'Auf den Tag zurückblicken',
      text: 'Der Tagesrückblick fasst den ganzen Tag zusammen, auch die guten Tage. Sie zeigen, was Ihnen guttut.',
    },
    {
      title: 'Wiederfinden',
      text: 'Ihre Einträge stehen unter „Ergebnisse“. Tippen Sie auf einen, um ihn ganz zu lesen. Über seine drei Punkte können Sie ihn berichtigen, kopieren oder löschen. Der Zeitraum bestimmt, welche Tage Sie sehen.',
    },
    {
      title: 'Ihre eigenen Worte',
      text: 'Jede Liste können Sie um eigene Werte ergänzen. Was Sie nie brauchen, blenden Sie aus; was Sie oft brauchen, schieben Sie nach oben.',
    },
    {
      title: 'Fragen Sie uns',
      text: 'Etwas geht nicht oder ist unklar? Schreiben Sie uns: im Menü unter „Kontakt“.',
    },
  ],
  faq: [
    {
      title: 'Brauche ich ein Konto oder Internet?',
      text: 'Nein. Sie können Ihr ganzes Tagebuch ohne beides führen.',
    },
    {
      title: 'Wo sind meine Einträge?',
      text: 'Auf diesem Gerät. Solange Sie nicht angemeldet sind, gibt es nirgends eine Kopie: Wenn Sie die App entfernen oder das Gerät verlieren, sind sie weg.',
    },
    {
      title: 'Ich habe vergessen, etwas aufzuschreiben. Kann ich es nachtragen?',
      text: 'Ja. Öffnen Sie einen neuen Eintrag und ändern Sie die Zeit auf den Beginn der Schmerzen.',
    },
    {
      title: 'Ich habe mich vertan. Kann ich das ändern?',
      text: 'Ja. Tippen Sie unter „Ergebnisse“ auf die drei Punkte des Eintrags und dann auf „Bearbeiten“.',
    },
    {
      title: 'Liest jemand, was ich eingebe?',
      text: 'Nein. Zeigen Sie Ihre Einträge selbst Ihrer Ärztin oder Ihrem Arzt, und rufen Sie im Notfall den Notruf an.',
    },
  ],
  eula: [
    {
      title: 'Brelvio benutzen',
      text: 'Sie dürfen Brelvio auf Ihren eigenen Geräten für Ihr eigenes Tagebuch benutzen. Sie dürfen es nicht verkaufen oder als Ihr eigenes Werk ausgeben.',
    },
    {
      title: 'Kein Medizinprodukt',
      text: 'Brelvio hilft Ihnen, sich an Ihre Schmerzen zu erinnern und sie zu beschreiben. Es stellt keine Diagnose und ersetzt keine Behandlung. Sprechen Sie mit Ihrer Ärztin oder Ihrem Arzt, bevor Sie Ihre Medikamente ändern.',
    },
    {
      title: 'Im Notfall',
      text: 'Rufen Sie sofort den Notruf an, in Europa die 112. Niemand beobachtet, was Sie hier eingeben, und Brelvio ruft keine Hilfe.',
    },
    {
      title: 'Ihre Einträge',
      text: 'Sie gehören Ihnen. Schützen Sie Ihr Gerät mit einer Bildschirmsperre und denken Sie daran, dass mit dem Gerät auch das Tagebuch verloren gehen kann.',
    },
    {
      title: 'Haftung',
      text: 'Wir bauen Brelvio mit Sorgfalt, können aber nicht versprechen, dass es nie versagt. Wir haften, wie es das Recht Ihres Landes vorsieht.',
    },
    {
      title: 'Änderungen',
      text: 'Wenn sich diese Vereinbarung ändert, bittet die App Sie um Ihre Zustimmung zur neuen Fassung.',
    },
  ],
  privacyPolicy: [
    {
      title: 'Was gespeichert wird',
      text: 'Ihre Schmerzeinträge, Tagesrückblicke, Medikamente, Erkrankungen und eigenen Listen. Sie liegen auf diesem Gerät.',
    },
    {
      title: 'Was gesendet wird',
      text: 'Solange Sie nicht angemeldet sind, verlässt nichts aus Ihrem Tagebuch dieses Gerät. Wenn Sie sich bei einem Konto anmelden, liegt Ihr Tagebuch auch auf dem Server des Betreibers, damit Sie es wiederbekommen können.',
    },
    {
      title: 'Nutzungs- und Absturzberichte',
      text: 'Anonyme Berichte über Nutzung und Abstürze helfen uns, Fehler zu finden. Sie enthalten nie, was Sie schreiben. In den Einstellungen entscheiden Sie, ob sie gesendet werden.',
    },
    {
      title: 'Wenn Sie uns schreiben',
      text: 'Die E-Mail nennt Ihr Gerät und die Version der App. Sie sehen den ganzen Text, bevor Sie ihn abschicken.',
    },
    {
      title: 'Löschen',
      text: 'Sie können jeden Eintrag löschen. Wenn Sie die App entfernen, ist alles weg, was sie auf diesem Gerät gespeichert hat.',
    },
  ],
};
