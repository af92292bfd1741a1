/*
 * Shows the menu as a sheet that rises over the current screen, itself a screen of the navigator.
 * Choosing a row doesn't navigate at once: the route is remembered, the sheet is hidden, and only
 * when it is hidden does the scene go back and open the route. Rows with an action of their own
 * skip this path and decide themselves when the sheet closes. Closing by the button or the
 * backdrop takes the same way out, just without a route.
 */
import { StackActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { phrase } from '@/core/catalogs/phrase';
import { hasDeveloperTools } from '@/core/config/getConfig';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useScreenLeft } from '@/core/navigation/useScreenLeft';
import { trackBottomNavigatorClicks } from '@/core/reporting/tracking';
import { useAppSelector } from '@/core/store/hooks';
import { HeaderIcon, Icon, ModalLayer, Text, TouchableNative, useThemeContext } from '@/shared/components';
import { Navigator } from '../texts';
import { DeveloperRows } from './DeveloperRows';
import { MenuItem } from './MenuItem';
import { type MenuRoute, type MenuRow, useMenuRows } from './useMenuRows';

/**
 * Each screen has to be opened through the navigator that holds it. The two exceptions come first,
 * which leaves the type of `screen` narrowed to the routes of `common`.
 */
function open(screen: MenuRoute): void {
  if (screen === 'login') rootNavigation.navigate('auth', { screen });
  else if (screen === 'components') rootNavigation.navigate('anytime', { screen });
  else rootNavigation.navigate('common', { screen });
}

export function MenuScene({ navigation }: ScreenProps) {
  const { colors } = useThemeContext();
  const { bottom } = useSafeAreaInsets();
  const [visible, setVisible] = useState(true);
  // A ref, because the choice is only read after hiding and never drawn.
  const chosenRoute = useRef<MenuRoute>(undefined);
  const close = () => setVisible(false);
  // Rows with an action get `close` so that they can hide the sheet at their own moment; no route
  // is remembered then, and `leave` only goes back.
  const rows = useMenuRows(close);

  // The sheet would lie over a screen that opens meanwhile, such as the forced log-in, and close that one instead.
  useScreenLeft(() => navigation.dispatch({ ...StackActions.pop(), target: navigation.getState().key }));

  const press = ({ route, action }: Pick<MenuRow, 'route' | 'action'>) => {
    trackBottomNavigatorClicks(`Menu_${route}`);
    // The sheet stays open here unless the action closes it. Logging out relies on this: its
    // question appears over the menu, and a cancel returns to it.
    if (action) {
      action();
    } else {
      chosenRoute.current = route;
      close();
    }
  };
  // Runs when the layer is hidden. The menu's own screen must go first: in the other order,
  // `goBack` would take away the screen just opened.
  const leave = () => {
    const route = chosenRoute.current;
    rootNavigation.goBack();
    if (route) open(route);
  };

  return (
    <ModalLayer
      visible={visible}
      onLeave={close}
      onHidden={leave}
      label={Navigator.text('app_navigator_bottom_tabbar_menu_label')}
      backdropColor="#44444480"
      style={styles.layer}
    >
      <View
        style={[
          styles.sheet,
          { backgroundColor: colors.defaultBackground, borderColor: colors.cardLightBorder },
          { paddingBottom: bottom + paddings.textFieldVerticalPadding },
        ]}
      >
        <ScrollView style={styles.rows}>
          <UserHeader onPress={() => press({ route: 'myProfile' })} />
          {hasDeveloperTools() && <DeveloperRows onOpenComponents={() => press({ route: 'components' })} />}
          {rows.map((row) => (
            <MenuItem key={row.route} row={row} onPress={() => press(row)} />
          ))}
        </ScrollView>
        <HeaderIcon accessibilityLabel={phrase('Close')} onPress={close} style={styles.close}>
          <Icon name="close" color={colors.textSecondary} />
        </HeaderIcon>
      </View>
    </ModalLayer>
  );
}

function UserHeader({ onPress }: { onPress: () => void }) {
  const user = useAppSelector(({ auth }) => auth.user);
  const profileName = useAppSelector(({ profile }) => profile.content.name);
  // Nobody is logged in, so there is no profile to open; the login row stands in the list instead.
  if (!user) return null;
  // An empty profile name falls through to the user name, and an empty user name to the email, so
  // the first line has a text whenever one of them is filled.
  return (
    <TouchableNative onPress={onPress} style={styles.user}>
      <Text bold numberOfLines={1}>
        {profileName || user.username || user.email}
      </Text>
      <Text medium textSecondary numberOfLines={1}>
        {user.email}
      </Text>
    </TouchableNative>
  );
}

/**
 * Declared below the components that use them, which works because they are read only on
 * rendering, after the module has loaded.
 */
const { heights, maxFormWidth, paddings } = designConstants;
/**
 * The close button lies over the sheet's top right corner instead of taking part in the layout;
 * the user's name keeps this much room free so as not to run under it.
 */
const closeWidth = heights.touchableMinHeight;

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  sheet: {
    flexShrink: 1,
    marginTop: paddings.edgePadding * 2,
    paddingTop: paddings.textFieldVerticalPadding,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  close: { position: 'absolute', top: 8, right: 4 },
  user: {
    minHeight: heights.listItemMinHeightMedium,
    marginRight: closeWidth,
    paddingHorizontal: paddings.textFieldVerticalPadding,
    justifyContent: 'center',
  },
  rows: {
    flexGrow: 0,
    width: '100%',
    maxWidth: maxFormWidth,
    alignSelf: 'center',
    paddingHorizontal: paddings.textFieldVerticalPadding,
  },
});
