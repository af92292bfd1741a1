/*
 * Holds the German texts for the notices about a second tab, blocked or unreadable storage, lost
 * data and a failure. The English catalogue is imported as a type only, so it is not loaded from
 * here, yet the compiler can check this translation against it.
 */
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Some texts make promises that the code behind them has to keep: failure_reset_text names the
 * filter, the home screen's cards, the report options and the guide as what is reset, and says
 * that the diary stays. Whoever changes what the reset clears has to change this text too.
 */
export const de: Translation<typeof en> = {
  already_open_title: 'Brelvio ist bereits geöffnet',
  already_open_text:
    'Schließen Sie den anderen Tab oder das andere Fenster, dann öffnet sich Brelvio hier. So geht kein Eintrag verloren.',
  one_tab_title: 'Nur einen Tab verwenden',
  one_tab_text:
    'Unter dieser Adresse erkennt der Browser nicht, ob Brelvio zweimal geöffnet ist. Zwei Tabs würden gegenseitig ihre Einträge überschreiben.',
  storage_blocked_title: 'Ihr Browser kann kein Tagebuch aufbewahren',
  storage_blocked_text:
    'Brelvio speichert Ihr Tagebuch in diesem Browser, dessen Einstellungen das nicht zulassen. Bitte erlauben Sie Cookies und Websitedaten für diese Website und laden Sie die Seite dann neu.',
  unreadable_title: 'Ihr Tagebuch konnte nicht gelesen werden',
  unreadable_text:
    'Es wurde nichts geändert oder gelöscht. Bitte versuchen Sie es erneut. Wenn das nicht hilft, starten Sie Ihr Gerät neu.',
  unreadable_retrying: 'Wird gelesen …',
  unreadable_continue_button: 'Trotzdem fortfahren',
  unreadable_warning:
    'Brelvio öffnet sich mit dem, was lesbar ist. Einträge, eigene Begriffe oder Medikamente können fehlen, und Ihre Änderungen können ersetzen, was nicht lesbar war.',
  unreadable_warning_button: 'Öffnen',
  loss_title: 'Etwas konnte nicht gelesen werden',
  loss_text:
    'Ein Teil dessen, was Brelvio auf diesem Gerät gespeichert hat, war nicht lesbar; der Rest ist erhalten. Bitte prüfen Sie Ihre Einträge, Listen und Medikamente. Wenn Sie ein Konto haben, holt die nächste Synchronisierung zurück, was dort gespeichert ist.',
  failure_title: 'Etwas ist schiefgelaufen',
  failure_text: 'Brelvio muss neu starten. Dabei wird nichts gelöscht.',
  failure_restart_button: 'Neu starten',
  failure_reset_text:
    'Wenn das immer wieder passiert, setzen Sie den Filter, die Karten der Startseite, die Berichtsoptionen und den Leitfaden zurück. Ihr Tagebuch bleibt, wie es ist.',
  failure_reset_button: 'Zurücksetzen',
};
