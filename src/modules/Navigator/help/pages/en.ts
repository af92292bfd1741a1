export const en = {
  draft: 'Draft. The operator of Brelvio will replace this text with the final one.',
  userGuide: [
    {
      title: 'Write down your pain',
      text: 'On the home screen, set how strong your pain is and open a new pain record. The severity is enough. If you have the strength, add where it hurts, what it feels like and what helped. Then save.',
    },
    {
      title: 'Look back on your day',
      text: 'The daily reflection sums up the day as a whole, good days too. They show what does you good.',
    },
    {
      title: 'Find it again',
      text: 'Your entries are under Results. Press one to read all of it. Its three dots let you correct, copy or delete it. The date range decides which days you see.',
    },
    {
      title: 'Use your own words',
      text: 'In every list you can add your own values. You can hide what you never need and put the frequent ones on top.',
    },
    {
      title: 'Ask us',
      text: 'Something is not working, or not clear? Write to us: Menu, Contact Us.',
    },
  ],
  faq: [
    {
      title: 'Do I need an account or the internet?',
      text: 'No. You can keep your whole diary without either.',
    },
    {
      title: 'Where are my entries?',
      text: 'On this device. As long as you are not logged in, there is no copy anywhere else: if you remove the app or lose the device, they are gone.',
    },
    {
      title: 'I forgot to write something down. Can I add it later?',
      text: 'Yes. Open a new record and change its time to when the pain began.',
    },
    {
      title: 'I made a mistake. Can I correct it?',
      text: 'Yes. Find the entry under Results, press its three dots and choose Edit.',
    },
    {
      title: 'Does anyone read what I enter?',
      text: 'No. Show your entries to your doctor yourself, and in an emergency call the emergency number.',
    },
  ],
  eula: [
    {
      title: 'Using Brelvio',
      text: 'You may use Brelvio on your own devices, for your own diary. You may not sell it or pass it off as your own work.',
    },
    {
      title: 'Not a medical device',
      text: 'Brelvio helps you to remember your pain and to describe it. It makes no diagnosis and replaces no treatment. Talk to your doctor before you change your medication.',
    },
    {
      title: 'In an emergency',
      text: 'Call your local emergency number at once. Nobody watches what you enter here, and Brelvio calls no help.',
    },
    {
      title: 'Your entries',
      text: 'They belong to you. Protect your device with a screen lock, and remember that a lost device can mean a lost diary.',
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
      title: 'What is stored',
      text: 'Your pain records, reflections, medications, conditions and your own lists. They are stored on this device.',
    },
    {
      title: 'What is sent',
      text: 'While you are not logged in, nothing from your diary leaves this device. If you log in to an account, your diary is also kept on the operator’s server, so that you can get it back.',
    },
    {
      title: 'Usage and crash reports',
      text: 'Anonymous reports on usage and crashes help us to find faults. They never contain what you write. You decide in the settings whether they are sent.',
    },
    {
      title: 'When you write to us',
      text: 'The e-mail names your device and the version of the app. You see the whole text before you send it.',
    },
    {
      title: 'Deleting',
      text: 'You can delete every entry. If you remove the app, everything it stored on this device is gone.',
    },
  ],
} as const;

interface Section {
  readonly title: string;
  readonly text: string;
}
export type Page = readonly Section[];

type Translated<Page> = { readonly [Index in keyof Page]: Section };

/** Every language has the same sections. */
export type Pages = { readonly draft: string } & {
  readonly [Name in Exclude<keyof typeof en, 'draft'>]: Translated<(typeof en)[Name]>;
};
