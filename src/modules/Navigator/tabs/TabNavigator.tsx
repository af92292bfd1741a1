/*
 * Builds the bottom tab bar and decides what a press on each tab does. The tabs come from the
 * shared navigation table, less the guide for users without the right to it. Options and listeners
 * are made anew on each render, so the labels, colours and connection state in them are current. A
 * context hands the bar's visibility and its setter to whatever is rendered inside the tabs, which
 * can hide the bar that way. In browsers a wrapper round each screen makes it inert while it is
 * out of focus.
 */
import {
  type BottomTabNavigationOptions,
  type BottomTabScreenProps,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { type ParamListBase, useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomTabBarContext } from '@/core/navigation/BottomTabBarContext';
import { navigators, type RouteName, screenOf } from '@/core/navigation/screens';
import { trackBottomNavigatorClicks } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppDispatch } from '@/core/store/types';
import { useConnection } from '@/core/useConnection';
import { stopShowingDay } from '@/modules/Filter/actions';
import { selectHasGuideRight } from '@/modules/PainGuide/access';
import { InertView, Text, Toast, useThemeContext } from '@/shared/components';
import { Navigator } from '../texts';
import { TabIcon } from './TabIcon';

type TabRoute = RouteName<'tab'>;

const Tab = createBottomTabNavigator();
/**
 * The height without the safe area. With a bottom inset of 34 the bar becomes 62 + 34 = 96 high,
 * so the inset takes nothing from the tabs' own room.
 */
const barHeight = 62;

/** What the analytics call each tab. */
const words: Readonly<Record<TabRoute, string>> = {
  main: 'Home',
  results: 'Results',
  painGuideHome: 'PainGuide',
  reports: 'Reports',
  menuTab: 'Menu',
};

/**
 * A function rather than a table, so that the text is looked up at each render and not once when
 * the module loads.
 */
function labelOf(tab: TabRoute): string {
  switch (tab) {
    case 'main':
      return Navigator.text('app_navigator_bottom_tabbar_home_label');
    case 'results':
      return Navigator.text('app_navigator_bottom_tabbar_results_label');
    case 'painGuideHome':
      return Navigator.text('app_navigator_bottom_tabbar_painguide_label');
    case 'reports':
      return Navigator.text('app_navigator_bottom_tabbar_reports_label');
    case 'menuTab':
      return Navigator.text('app_navigator_bottom_tabbar_menu_label');
  }
}

/**
 * Makes the listeners of one tab from the values of the current render. They close over
 * `isConnected`, so they must be made again when the connection changes, or a press would be
 * judged by the old state.
 */
function listenersOf(tab: TabRoute, isConnected: boolean, dispatch: AppDispatch) {
  return ({ navigation }: BottomTabScreenProps<ParamListBase>) => ({
    /** Told to the tab that is shown, also when a screen lies over the tabs. */
    state: () => {
      // A shown day lasts only while the results tab is the one told; a state change told to
      // another tab ends it.
      if (tab !== 'results') dispatch(stopShowingDay());
    },
    tabPress: (event: { preventDefault(): void }) => {
      // Comes before the branches, so that presses which are then cancelled are tracked as well.
      trackBottomNavigatorClicks(words[tab]);
      if (tab === 'results') {
        // Opened without the parameters of the last visit, the screen shows its default tab. A press on the
        // tab that is shown still scrolls its list up.
        if (!navigation.isFocused()) event.preventDefault();
        navigation.navigate('results', { initialTab: undefined });
      } else if (tab === 'painGuideHome' && !isConnected) {
        // Cancelling the press keeps the current tab in place, and the toast is all that the user
        // sees of it.
        event.preventDefault();
        Toast.show({ text: Navigator.text('app_navigator_pain_guide_no_internet_text') });
      } else if (tab === 'menuTab') {
        event.preventDefault();
        // No tab is called `menu`, so the action passes up to the stack round the tabs, which
        // opens the menu over the tab that stays selected.
        navigation.navigate('menu');
      }
    },
  });
}

/** In browsers the tabs that aren't shown stay on the page, beneath the one that is. */
function TabInBrowser({ children }: PropsWithChildren) {
  const isFocused = useIsFocused();
  useEffect(() => {
    // In Chromium a chart would keep the keys, although its tab is inert.
    const { activeElement } = document;
    if (!isFocused && activeElement instanceof HTMLIFrameElement) activeElement.blur();
  }, [isFocused]);
  return (
    <InertView inert={!isFocused} style={styles.tab}>
      {children}
    </InertView>
  );
}

export function TabNavigator() {
  const { colors } = useThemeContext();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const { isConnected } = useConnection();
  const hasGuide = useAppSelector(selectHasGuideRight);
  const tabs = navigators.tab.filter((name) => name !== 'painGuideHome' || hasGuide);
  // Counts the tabs left after the filter: at a width of 375, five tabs get 75 each and take the
  // smaller label, while four get 93.75 and keep the normal one.
  const isCrowded = useWindowDimensions().width / tabs.length < 76;
  const [tabBarVisible, setTabBarVisible] = useState(true);
  // A new object on every render would re-render each reader of the context; this one changes only
  // with the visibility.
  const tabBar = useMemo(() => ({ tabBarVisible, setTabBarVisible }), [tabBarVisible]);

  const optionsOf = (tab: TabRoute): BottomTabNavigationOptions => ({
    title: labelOf(tab),
    // The appended `33` is the alpha part of a hex colour, 51 of 255 or a fifth, so `skyBlue` has
    // to be written with six hex digits.
    tabBarIcon: ({ focused }) => (
      <View style={[styles.pill, focused && { backgroundColor: `${colors.skyBlue}33` }]}>
        <TabIcon tab={tab} active={focused} />
      </View>
    ),
    tabBarLabel: () => (
      <Text
        small
        center
        darkGrayRecords
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1.2}
        style={[styles.label, isCrowded && styles.crowded]}
      >
        {labelOf(tab)}
      </Text>
    ),
  });

  return (
    <BottomTabBarContext value={tabBar}>
      <Tab.Navigator
        screenLayout={
          Platform.OS === 'web' ? ({ children }) => <TabInBrowser>{children}</TabInBrowser> : undefined
        }
        screenOptions={{
          headerShown: false,
          tabBarLabelPosition: 'below-icon',
          tabBarActiveTintColor: colors.blue,
          tabBarIconStyle: styles.icon,
          tabBarStyle: [
            { height: barHeight + bottom, backgroundColor: colors.bottomBarBackground },
            !tabBarVisible && styles.hidden,
          ],
        }}
      >
        {tabs.map((name) => (
          <Tab.Screen
            key={name}
            name={name}
            component={screenOf(name)}
            options={optionsOf(name)}
            listeners={listenersOf(name, isConnected, dispatch)}
          />
        ))}
      </Tab.Navigator>
    </BottomTabBarContext>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  icon: { width: 60, height: 32 },
  pill: { width: 60, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  // A long label needs the tab's padding too.
  label: { marginHorizontal: -5, maxWidth: '120%' },
  crowded: { fontSize: 10 },
  // Without a height alone, keys and screen readers would still reach the tabs.
  hidden: { height: 0, display: 'none' },
});
