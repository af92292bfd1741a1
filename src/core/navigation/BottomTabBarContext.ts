import { createContext } from 'react';

interface BottomTabBar {
  readonly tabBarVisible?: boolean;
  readonly setTabBarVisible: (visible: boolean) => void;
}

/** Lets a screen within the tabs take the room of the tab bar. */
export const BottomTabBarContext = createContext<BottomTabBar>({ setTabBarVisible: () => undefined });
