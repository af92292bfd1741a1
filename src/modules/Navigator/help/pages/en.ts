/*
 * Builds the English help and legal texts as one plain object, and derives from that object the
 * type that the translations have to fit. A caller passes in the interface labels and gets back a
 * draft notice plus arrays of titled sections, with the labels already written into the sentences.
 * The types below take the inferred result of that function, keep the number of sections in each
 * array, and loosen the wording to any string. English is therefore the master copy: adding or
 * removing a section here makes a translation fail to compile until it follows. Nothing is stored
 * between calls.
 */
import type { Labels } from '../labels';

/**
 * There is no `Pages` annotation here because `Pages` is computed from this function, and
 * annotating it would make the type refer to itself. The `as const` at the end carries the weight:
 * it infers fixed-length tuples, so `userGuide` has length 12, `faq` 11, `eula` 7 and
 * `privacyPolicy` 10. Without it they would be ordinary arrays and a translation with 11 guide
 * sections would still compile. It acts on types alone and freezes nothing at run time. Text that
 * quotes a label needs backticks, since `${label.sync}` between single quotes would be shown
 * literally.
 */
export const en = (label: Labels) =>
  ({
    draft: 'Draft. The operator of Brelvio will replace this text with the final one.',
    userGuide: [
      {
        title: 'Write down your pain',
        text: `On the home screen, set how strong your pain is and press “${label.addRecord}”. The severity is enough. If you have the strength, add where it hurts, what it feels like and what helped. Then save.`,
      },
      {
        title: 'Look back on your day',
        text: `Once you have noted your pain, the home screen also offers “${label.addReflection}”. It sums up the day as a whole. Note the good days too: they show what does you good.`,
      },
      {
        title: 'Use your own words',
        text: 'In every list you can add your own values. You can hide what you never need and put the frequent ones on top.',
      },
      {
        title: 'Medications and conditions',
        text: `The picture at the top of the home screen opens “${label.profile}” with both lists. Open one, press “${label.addNew}” and search for the name. The search needs the internet. In a pain record you can then note what you took and whether it helped.`,
      },
      {
        title: 'Find it again',
        text: `Your entries are under “${label.results}”, “${label.records}”. Press one to read all of it. Its three dots let you correct, copy or delete it. The date range decides which days you see, and the filter at the top right which entries.`,
      },
      {
        title: 'See what helps',
        text: `Under “${label.results}”, “${label.insights}” sums up the date range, “${label.charts}” shows what comes up most often, and “${label.calendar}” and “${label.timeline}” show your good and bad days. The filter applies here too.`,
      },
      {
        title: 'Be reminded',
        text: `Under “${label.menu}”, “${label.settings}”, “${label.reminders}” you choose when Brelvio asks about your pain. Press the reminder to write it down at once. Language and dark theme are in the settings too.`,
      },
      {
        title: 'Keep your diary safe',
        text: `With an account, your diary is also kept on the server and is the same on all your devices. Choose “${label.menu}”, “${label.logIn}”, “${label.register}”, open the link in the email, and log in. What you have written so far comes along. Brelvio syncs by itself; “${label.sync}” above your latest records on the home screen does it at once.`,
      },
      {
        title: 'A report for your doctor',
        text: `With an account, “${label.reports}” makes a PDF of the days and sections you choose. You get an email when it is ready.`,
      },
      {
        title: 'Learn about pain',
        text: `If your account includes it, “${label.guide}” offers articles and programs. It needs the internet.`,
      },
      {
        title: 'Questionnaires from your clinic',
        text: `If your account belongs to a clinic that has questions for you, they are under “${label.menu}”, “${label.questionnaires}”. Opening and sending them needs the internet.`,
      },
      {
        title: 'Ask us',
        text: `Something is not working, or not clear? Write to us: “${label.menu}”, “${label.contact}”.`,
      },
    ],
    faq: [
      {
        title: 'Do I need an account or the internet?',
        text: `Not for your diary, its charts or the reminders. Searching for a medication or a condition needs the internet. Syncing, reports, ${label.guide} and questionnaires need an account as well.`,
      },
      {
        title: 'Where are my entries?',
        text: 'On this device, and with an account also on the server once they are synced. Without an account there is no copy, not even in Android’s cloud backup: if you remove the app or lose the device, they are gone.',
      },
      {
        title: 'How do I move to a new phone?',
        text: `Press “${label.sync}” on the old one, then log in on the new one. Set your reminders again there. Without an account, only Android’s direct phone-to-phone transfer (from Android 9) can bring the diary along.`,
      },
      {
        title: 'I forgot to write something down. Can I add it later?',
        text: 'Yes. Open a new record and change its time to when the pain began.',
      },
      {
        title: 'I made a mistake. Can I correct it?',
        text: `Yes. Find the entry under “${label.results}”, press its three dots and choose “${label.edit}”.`,
      },
      {
        title: 'Some entries are missing. Where are they?',
        text: `Look at the date range and the filter under “${label.results}”: both can hide entries. If you wrote them on another device, press “${label.sync}” there and then here.`,
      },
      {
        title: 'Why does my reminder come late, or not at all?',
        text: 'Allow Brelvio’s notifications in your phone’s settings, and also alarms and reminders if it offers that. Power saving can delay them too. In a browser they come only while Brelvio is open.',
      },
      {
        title: 'I forgot my password. What now?',
        text: `Choose “${label.resetPassword}” where you log in. You get an email with a link.`,
      },
      {
        title: 'What happens when I log out?',
        text: 'Brelvio first sends what is not synced yet, and asks you if that fails. Then it removes the diary from this device. It comes back when you log in again.',
      },
      {
        title: 'How do I delete my account?',
        text: `Under “${label.profile}”, “${label.account}”, “${label.deleteAccount}”. This deletes your diary too and cannot be undone.`,
      },
      {
        title: 'Does anyone read what I enter?',
        text: 'Nobody watches your diary or answers it. The answers to a questionnaire go to your clinic. Show your entries or a report to your doctor yourself, and in an emergency call the emergency number.',
      },
    ],
    eula: [
      {
        title: 'Using Brelvio',
        text: 'You may use Brelvio on your own devices, for your own diary. You may not sell it or pass it off as your own work.',
      },
      {
        title: 'Not a medical device',
        text: 'Brelvio helps you to remember your pain and to describe it. It makes no diagnosis and replaces no treatment. Its charts, reports, articles and list of medications are not medical advice. Talk to your doctor before you change your medication, and don’t rely on a reminder to take it.',
      },
      {
        title: 'In an emergency',
        text: 'Call your local emergency number at once. Nobody watches what you enter here, and Brelvio calls no help.',
      },
      {
        title: 'Your entries',
        text: 'They belong to you. Protect your device with a screen lock. Without an account, a lost device means a lost diary.',
      },
      {
        title: 'Your account',
        text: 'An account is optional. Keep its password to yourself: whoever has it can read your diary. You can delete the account at any time.',
      },
      {
        title: 'Liability',
        text: 'We build Brelvio with care but cannot promise that it never fails. We are liable as the law of your country provides.',
      },
      {
        title: 'Changes',
        text: 'When this agreement changes, the app asks you to accept the new version.',
      },
    ],
    privacyPolicy: [
      {
        title: 'On this device',
        text: 'Your pain records, reflections, medications, conditions, lists and settings, and with an account also your profile and questionnaires. Brelvio has no lock of its own, so use the screen lock. The diary stays out of Android’s cloud backup; from Android 9 it goes along in a direct phone-to-phone transfer.',
      },
      {
        title: 'Without an account',
        text: 'Your entries are not sent anywhere. When you search for a medication, a brand or a condition, what you type goes to the operator’s server; for a brand, so does the medication’s name. If the app can receive push messages, it gets an address for them from Google and gives it to the server. Every request shows the server your IP address, your language and the app’s version.',
      },
      {
        title: 'With an account',
        text: 'The server receives your email address, a value computed from your password, your time zone, and your device’s ID, make, model and system version. It keeps your whole diary, also what you wrote before logging in: entries, lists, medications and conditions. It also keeps your profile and picture, your email subscriptions, which of these texts you agreed to and whether you rated the app. Searches and the push address are then linked to your account.',
      },
      {
        title: 'Google and Facebook',
        text: 'If you log in with one of them or connect it, it learns that you use Brelvio, and the server receives your ID, name, email address and picture from it. It gets nothing from your diary.',
      },
      {
        title: 'Reports',
        text: 'The server makes them from your diary and the filter you chose, keeps them, and tells you by email and push message. A report that you download is an ordinary file: it stays on the device until you delete it.',
      },
      {
        title: label.guide,
        text: 'The server keeps what you open, finish and bookmark, your feedback, and your progress and answers in programs. Pages may load pictures and videos from others, such as YouTube, who then see your IP address and what was loaded.',
      },
      {
        title: 'Questionnaires',
        text: 'When you send one, the server keeps your answers for your clinic, with the time and how long you took. Until then they stay on this device.',
      },
      {
        title: 'Usage and crash reports',
        text: `This version sends none. If the operator turns them on, they tell which screens and functions you use and what failed, never what you write. Crash reports carry your account’s number. You can refuse both under “${label.settings}”, “${label.privacy}”.`,
      },
      {
        title: 'When you write to us',
        text: 'The email names your device, the version of the app and your account’s number. You see the whole text before you send it.',
      },
      {
        title: 'Logging out and deleting',
        text: `“${label.logOut}” removes your diary and profile from this device; settings and reminders stay, and the server keeps everything. Of a deleted entry the server keeps only its kind and its times. “${label.deleteAccount}” removes your data from the server and from this device; on other devices, log out yourself. Removing the app deletes the diary on this device, but not your account.`,
      },
    ],
  }) as const;

/**
 * The shape that a translated section must have, whatever its language. It stays private to this
 * module, but the translations still meet it through `Pages`. Making a field required here forces
 * it on each section of each translation, while the English object is not compared with this
 * interface, because its type is inferred.
 */
interface Section {
  /**
   * A wide `string` rather than a literal, since a title can differ by language and can also be
   * computed: the sixth privacy section, index 5, takes `label.guide` as its title. That title
   * therefore follows the label, and code that looks for a section by a fixed title would miss it
   * when the label changes.
   */
  readonly title: string;
  /**
   * Holds the finished paragraph. Template strings are evaluated while the page object is being
   * built, so with a `sync` label of "Sync now" the text already contains “Sync now” and no
   * placeholder is left to fill in. An object built earlier keeps its old wording; other labels
   * need another call.
   */
  readonly text: string;
}

/**
 * Read from the function's inferred return type, so the list of pages and their lengths is written
 * down just once, in the text itself. This is evaluated by the compiler and never calls `en`. The
 * type still contains the exact English sentences as literal types, which is why it can't serve
 * directly as the type of a translation: a Spanish title would not be assignable to 'Be reminded'.
 */
type English = ReturnType<typeof en>;
/**
 * Swaps each element of a tuple for `Section` and keeps the tuple's length, so the 7 literal
 * entries of `eula` become 7 sections with free wording. This works because `Page` is a type
 * parameter: TypeScript then maps a tuple to a tuple. Written directly over a concrete tuple type,
 * `keyof` would also bring in `length` and the array methods, and they would be turned into
 * `Section` too. The length is checked but the order is not, since two swapped sections have the
 * same type. Keep the English order by hand when translating.
 */
type Translated<Page> = { readonly [Index in keyof Page]: Section };

/** Every language has the same sections. */
export type Pages = (label: Labels) => { readonly draft: string } & {
  /**
   * Leaves the keys `userGuide`, `faq`, `eula` and `privacyPolicy`, so a new array page added to
   * the English object becomes required in the translations with no edit here. `draft` is taken
   * out because it is a string, not a list: mapping over a string type returns that same type,
   * which would demand the exact English sentence. The other half of the intersection gives it
   * back as a free `string`. Another page that is a single string would need the same treatment.
   * The indexed lookup `English[Name]` hands over each tuple with its own length.
   */
  readonly [Name in Exclude<keyof English, 'draft'>]: Translated<English[Name]>;
};
