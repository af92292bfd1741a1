export const en = {
  pain_guide_home_screen_title: 'Vuvi Rovaz',
};
