/*
 * Builds the rows of the menu from the store: who is logged in and which questionnaires there are.
 * Most rows only name a route, which the menu opens once its sheet is hidden. Contacting us and
 * logging out bring an action instead, and use the `closeMenu` they are given to get the sheet out
 * of the way first.
 */
import type { RouteName } from '@/core/navigation/screens';
import { pause } from '@/core/pause';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { openContactEmail } from '@/modules/Profile/openContactEmail';
import { askToLogOut } from '../logout/askToLogOut';
import { Navigator } from '../texts';

export type MenuRoute = RouteName<'common'> | 'login' | 'components';

export interface MenuRow {
  /** The screen that the row opens, and its name in the analytics. */
  readonly route: MenuRoute;
  readonly text: string;
  readonly iconName?: string;
  /** The number in the badge; none for 0. */
  readonly value?: number;
  /** What a press does instead of opening a screen. */
  readonly action?: () => void;
}

/**
 * How long an action waits after asking the sheet to close, so that it has time to hide and its
 * screen to go back.
 */
const closingTime = 500;

export function useMenuRows(closeMenu: () => void): MenuRow[] {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.user);
  const hasQuestionnaires = useAppSelector(({ questionnaires }) => questionnaires.questionnaires.length > 0);
  const dueQuestionnaires = useAppSelector(
    ({ questionnaires }) => questionnaires.questionnairesToBeCompleted,
  );

  const close = () => {
    closeMenu();
    return pause(closingTime);
  };

  // Conditions leave `false` in place of a row. With `user` null and no questionnaires, five
  // remain: login, settings, userGuide, faq and contactUs.
  const rows: (MenuRow | false)[] = [
    hasQuestionnaires && {
      route: 'questionnaires',
      text: Navigator.text('menu_scene_questionnaires'),
      iconName: 'format-list-checks',
      value: dueQuestionnaires,
    },
    !user && {
      route: 'login',
      text: Navigator.text('menu_scene_login_item'),
      iconName: 'exit-to-app',
    },
    { route: 'settings', text: Navigator.text('menu_scene_settings_item'), iconName: 'settings' },
    { route: 'userGuide', text: Navigator.text('menu_scene_user_guide_item'), iconName: 'book' },
    { route: 'faq', text: Navigator.text('menu_scene_faq_item'), iconName: 'information-outline' },
    {
      route: 'contactUs',
      text: Navigator.text('menu_scene_contact_us_item'),
      iconName: 'email-outline',
      // The mail opens only after the pause, not over a sheet that is still closing.
      action: () => void close().then(() => openContactEmail(user)),
    },
    user !== null && {
      route: 'logout',
      text: Navigator.text('menu_scene_logout_item'),
      iconName: 'logout',
      // `close` is passed on, not called: it runs after a yes, so a cancel leaves the menu open.
      action: () => askToLogOut(dispatch, close),
    },
  ];
  // The comparison also narrows the type, which lets the result count as `MenuRow[]`.
  return rows.filter((row) => row !== false);
}
