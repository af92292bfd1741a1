/*
 * Provides the German text of the user guide, the questions and answers, the licence agreement and
 * the privacy page, together with the draft notice shown above each. It is a function and not a
 * constant, because sentences that name a control take its wording from the labels passed in: the
 * first section of the guide puts label.addRecord between German quotation marks. PackagedPage
 * calls it and shows the sections of one page in the order of the array. The Pages type comes from
 * the English file, so both languages are held to the same shape.
 */
import type { Pages } from './en';

/**
 * Each title is also the React key of its section, so it must be unique within its page; this
 * includes label.guide, which serves as a title on the privacy page. A text is shown as one plain
 * string, so markup would appear literally. Strings that insert a label need backticks, as single
 * quotes would print the placeholder. Labels in a row give the path to tap, such as menu,
 * settings, reminders. Some facts stand in several pages: the transfer from phone to phone from
 * Android 9 on is in both faq and privacyPolicy, and a change must reach both.
 */
export const de: Pages = (label) => ({
  draft: 'Entwurf. Der Betreiber von Brelvio ersetzt diesen Text durch den endgültigen.',
  userGuide: [
    {
      title: 'Schmerzen eintragen',
      text: `Stellen Sie auf der Startseite ein, wie stark Ihre Schmerzen sind, und tippen Sie auf „${label.addRecord}“. Die Stärke genügt. Wenn Sie die Kraft haben, ergänzen Sie, wo es wehtut, wie es sich anfühlt und was geholfen hat. Dann speichern Sie.`,
    },
    {
      title: 'Auf den Tag zurückblicken',
      text: `Sobald Sie Schmerzen eingetragen haben, finden Sie auf der Startseite auch „${label.addReflection}“. Damit fassen Sie den ganzen Tag zusammen. Halten Sie auch die guten Tage fest: Sie zeigen, was Ihnen guttut.`,
    },
    {
      title: 'Ihre eigenen Worte',
      text: 'Jede Liste können Sie um eigene Begriffe ergänzen. Was Sie nie brauchen, blenden Sie aus; was Sie oft brauchen, schieben Sie nach oben.',
    },
    {
      title: 'Medikamente und Erkrankungen',
      text: `Das Bild oben auf der Startseite öffnet „${label.profile}“ mit beiden Listen. Öffnen Sie eine, tippen Sie auf „${label.addNew}“ und suchen Sie den Namen. Die Suche braucht Internet. Im Schmerzeintrag können Sie dann festhalten, was Sie genommen haben und ob es geholfen hat.`,
    },
    {
      title: 'Wiederfinden',
      text: `Ihre Einträge stehen unter „${label.results}“, „${label.records}“. Tippen Sie auf einen, um ihn ganz zu lesen. Über seine drei Punkte können Sie ihn berichtigen, kopieren oder löschen. Der Zeitraum bestimmt, welche Tage Sie sehen, der Filter oben rechts, welche Einträge.`,
    },
    {
      title: 'Sehen, was hilft',
      text: `Unter „${label.results}“ fasst „${label.insights}“ den Zeitraum zusammen. „${label.charts}“ zeigt, was am häufigsten vorkommt; „${label.calendar}“ und „${label.timeline}“ zeigen Ihre guten und schlechten Tage. Der Filter gilt auch hier.`,
    },
    {
      title: 'Erinnern lassen',
      text: `Unter „${label.menu}“, „${label.settings}“, „${label.reminders}“ wählen Sie, wann Brelvio nach Ihren Schmerzen fragt. Tippen Sie auf die Erinnerung, um sie gleich einzutragen. Auch Sprache und dunkles Design finden Sie in den Einstellungen.`,
    },
    {
      title: 'Das Tagebuch sichern',
      text: `Mit einem Konto liegt Ihr Tagebuch auch auf dem Server und ist auf all Ihren Geräten gleich. Wählen Sie „${label.menu}“, „${label.logIn}“, „${label.register}“, öffnen Sie den Link in der E-Mail und melden Sie sich an. Ihre bisherigen Einträge kommen mit. Brelvio synchronisiert von selbst; mit „${label.sync}“ über Ihren letzten Einträgen auf der Startseite geschieht es sofort.`,
    },
    {
      title: 'Ein Bericht für die Praxis',
      text: `Mit einem Konto erstellen Sie unter „${label.reports}“ ein PDF mit den Tagen und Abschnitten Ihrer Wahl. Wenn es fertig ist, bekommen Sie eine E-Mail.`,
    },
    {
      title: 'Schmerzen verstehen',
      text: `Wenn Ihr Konto es umfasst, finden Sie unter „${label.guide}“ Artikel und Programme. Dafür brauchen Sie Internet.`,
    },
    {
      title: 'Fragebögen Ihrer Klinik',
      text: `Gehört Ihr Konto zu einer Klinik und hat sie Fragen an Sie, stehen diese unter „${label.menu}“, „${label.questionnaires}“. Zum Öffnen und Absenden brauchen Sie Internet.`,
    },
    {
      title: 'Fragen Sie uns',
      text: `Etwas geht nicht oder ist unklar? Schreiben Sie uns: „${label.menu}“, „${label.contact}“.`,
    },
  ],
  faq: [
    {
      title: 'Brauche ich ein Konto oder Internet?',
      text: `Nicht für Ihr Tagebuch, seine Diagramme und die Erinnerungen. Die Suche nach Medikamenten und Erkrankungen braucht Internet. Synchronisierung, Berichte, ${label.guide} und Fragebögen brauchen außerdem ein Konto.`,
    },
    {
      title: 'Wo sind meine Einträge?',
      text: 'Auf diesem Gerät, und mit einem Konto nach der Synchronisierung auch auf dem Server. Ohne Konto gibt es keine Kopie, auch nicht in der Cloud-Sicherung von Android: Wenn Sie die App entfernen oder das Gerät verlieren, sind sie weg.',
    },
    {
      title: 'Wie ziehe ich auf ein neues Handy um?',
      text: `Tippen Sie auf dem alten auf „${label.sync}“ und melden Sie sich dann auf dem neuen an. Stellen Sie dort Ihre Erinnerungen neu ein. Ohne Konto kann nur die direkte Übertragung von Handy zu Handy (ab Android 9) das Tagebuch mitnehmen.`,
    },
    {
      title: 'Ich habe vergessen, etwas aufzuschreiben. Kann ich es nachtragen?',
      text: 'Ja. Öffnen Sie einen neuen Eintrag und ändern Sie die Zeit auf den Beginn der Schmerzen.',
    },
    {
      title: 'Ich habe mich vertan. Kann ich das ändern?',
      text: `Ja. Tippen Sie unter „${label.results}“ auf die drei Punkte des Eintrags und dann auf „${label.edit}“.`,
    },
    {
      title: 'Mir fehlen Einträge. Wo sind sie?',
      text: `Prüfen Sie unter „${label.results}“ den Zeitraum und den Filter: Beide können Einträge ausblenden. Stammen sie von einem anderen Gerät, tippen Sie erst dort und dann hier auf „${label.sync}“.`,
    },
    {
      title: 'Warum kommt meine Erinnerung zu spät oder gar nicht?',
      text: 'Erlauben Sie Brelvio in den Einstellungen Ihres Handys Benachrichtigungen und, falls angeboten, auch Wecker und Erinnerungen. Auch der Energiesparmodus kann sie verzögern. Im Browser kommen sie nur, solange Brelvio geöffnet ist.',
    },
    {
      title: 'Ich habe mein Passwort vergessen. Was nun?',
      text: `Wählen Sie bei der Anmeldung „${label.resetPassword}“. Sie bekommen eine E-Mail mit einem Link.`,
    },
    {
      title: 'Was passiert, wenn ich mich abmelde?',
      text: 'Brelvio sendet zuerst, was noch nicht synchronisiert ist, und fragt nach, wenn das misslingt. Dann entfernt es das Tagebuch von diesem Gerät. Wenn Sie sich wieder anmelden, ist es wieder da.',
    },
    {
      title: 'Wie lösche ich mein Konto?',
      text: `Unter „${label.profile}“, „${label.account}“, „${label.deleteAccount}“. Das löscht auch Ihr Tagebuch und lässt sich nicht rückgängig machen.`,
    },
    {
      title: 'Liest jemand, was ich eingebe?',
      text: 'Niemand beobachtet Ihr Tagebuch oder antwortet darauf. Die Antworten auf einen Fragebogen gehen an Ihre Klinik. Zeigen Sie Ihre Einträge oder einen Bericht selbst Ihrer Ärztin oder Ihrem Arzt, und rufen Sie im Notfall den Notruf an.',
    },
  ],
  eula: [
    {
      title: 'Brelvio benutzen',
      text: 'Sie dürfen Brelvio auf Ihren eigenen Geräten für Ihr eigenes Tagebuch benutzen. Sie dürfen es nicht verkaufen oder als Ihr eigenes Werk ausgeben.',
    },
    {
      title: 'Kein Medizinprodukt',
      text: 'Brelvio hilft Ihnen, sich an Ihre Schmerzen zu erinnern und sie zu beschreiben. Es stellt keine Diagnose und ersetzt keine Behandlung. Diagramme, Berichte, Artikel und das Verzeichnis der Medikamente sind kein ärztlicher Rat. Sprechen Sie mit Ihrer Ärztin oder Ihrem Arzt, bevor Sie Ihre Medikamente ändern, und verlassen Sie sich bei der Einnahme nicht auf eine Erinnerung.',
    },
    {
      title: 'Im Notfall',
      text: 'Rufen Sie sofort den Notruf an, in Europa die 112. Niemand beobachtet, was Sie hier eingeben, und Brelvio ruft keine Hilfe.',
    },
    {
      title: 'Ihre Einträge',
      text: 'Sie gehören Ihnen. Schützen Sie Ihr Gerät mit einer Bildschirmsperre. Ohne Konto geht mit dem Gerät auch das Tagebuch verloren.',
    },
    {
      title: 'Ihr Konto',
      text: 'Ein Konto ist freiwillig. Behalten Sie das Passwort für sich: Wer es kennt, kann Ihr Tagebuch lesen. Sie können das Konto jederzeit löschen.',
    },
    {
      title: 'Haftung',
      text: 'Wir bauen Brelvio mit Sorgfalt, können aber nicht versprechen, dass es nie versagt. Wir haften, wie es das Recht Ihres Landes vorsieht.',
    },
    {
      title: 'Änderungen',
      text: 'Wenn sich dieser Vertrag ändert, bittet die App Sie um Ihre Zustimmung zur neuen Fassung.',
    },
  ],
  privacyPolicy: [
    {
      title: 'Auf diesem Gerät',
      text: 'Ihre Schmerzeinträge, Tagesrückblicke, Medikamente, Erkrankungen, Listen und Einstellungen, mit einem Konto auch Ihr Profil und Ihre Fragebögen. Brelvio hat keine eigene Sperre; nutzen Sie die Bildschirmsperre. Das Tagebuch kommt nicht in die Cloud-Sicherung von Android; ab Android 9 geht es bei der direkten Übertragung von Handy zu Handy mit.',
    },
    {
      title: 'Ohne Konto',
      text: 'Ihre Einträge werden nirgendwohin gesendet. Wenn Sie ein Medikament, einen Handelsnamen oder eine Erkrankung suchen, geht Ihre Eingabe an den Server des Betreibers, bei einem Handelsnamen auch der Name des Medikaments. Kann die App Push-Nachrichten empfangen, holt sie dafür eine Adresse bei Google und gibt sie dem Server. Bei jeder Anfrage sieht der Server Ihre IP-Adresse, Ihre Sprache und die Version der App.',
    },
    {
      title: 'Mit einem Konto',
      text: 'Der Server erhält Ihre E-Mail-Adresse, einen aus Ihrem Passwort berechneten Wert, Ihre Zeitzone sowie Kennung, Hersteller, Modell und Systemversion Ihres Geräts. Er speichert Ihr ganzes Tagebuch, auch was Sie vor der Anmeldung geschrieben haben: Einträge, Listen, Medikamente und Erkrankungen. Dazu kommen Ihr Profil und Bild, Ihre E-Mail-Abos, welchen dieser Texte Sie zugestimmt und ob Sie die App bewertet haben. Suchen und die Push-Adresse sind dann mit Ihrem Konto verknüpft.',
    },
    {
      title: 'Google und Facebook',
      text: 'Wenn Sie sich über einen dieser Dienste anmelden oder ihn verknüpfen, erfährt er, dass Sie Brelvio nutzen, und der Server erhält von ihm Ihre Kennung, Ihren Namen, Ihre E-Mail-Adresse und Ihr Bild. Aus Ihrem Tagebuch bekommt der Dienst nichts.',
    },
    {
      title: 'Berichte',
      text: 'Der Server erstellt sie aus Ihrem Tagebuch und dem gewählten Filter, bewahrt sie auf und meldet sich per E-Mail und Push-Nachricht. Ein heruntergeladener Bericht ist eine gewöhnliche Datei: Er bleibt auf dem Gerät, bis Sie ihn löschen.',
    },
    {
      title: label.guide,
      text: 'Der Server speichert, was Sie öffnen, zu Ende lesen und sich merken, Ihre Rückmeldungen sowie Ihren Fortschritt und Ihre Antworten in Programmen. Seiten können Bilder und Videos von anderen laden, etwa von YouTube. Diese sehen dann Ihre IP-Adresse und was geladen wurde.',
    },
    {
      title: 'Fragebögen',
      text: 'Wenn Sie einen absenden, speichert der Server Ihre Antworten für Ihre Klinik, mit Zeitpunkt und Dauer. Bis dahin bleiben sie auf diesem Gerät.',
    },
    {
      title: 'Nutzungs- und Absturzberichte',
      text: `Diese Version sendet keine. Schaltet der Betreiber sie ein, nennen sie, welche Seiten und Funktionen Sie nutzen und was fehlschlug, aber nie, was Sie schreiben. Absturzberichte enthalten die Nummer Ihres Kontos. Unter „${label.settings}“, „${label.privacy}“ können Sie beides ablehnen.`,
    },
    {
      title: 'Wenn Sie uns schreiben',
      text: 'Die E-Mail nennt Ihr Gerät, die Version der App und die Nummer Ihres Kontos. Sie sehen den ganzen Text, bevor Sie ihn abschicken.',
    },
    {
      title: 'Abmelden und Löschen',
      text: `„${label.logOut}“ entfernt Tagebuch und Profil von diesem Gerät; Einstellungen und Erinnerungen bleiben, und der Server behält alles. Von einem gelöschten Eintrag behält er nur Art und Zeiten. „${label.deleteAccount}“ entfernt Ihre Daten vom Server und von diesem Gerät; auf anderen Geräten melden Sie sich bitte selbst ab. Wenn Sie die App entfernen, ist das Tagebuch auf diesem Gerät weg, Ihr Konto aber nicht.`,
    },
  ],
});
