import { useEffect, useState } from 'react';
import { Dimensions, Keyboard, PixelRatio, Platform, useWindowDimensions } from 'react-native';
import { deviceFacts } from '@/platform/deviceFacts';
import { touchableMinHeight } from './touchableMinHeight';

const { width, height } = Dimensions.get('window');
const isTablet = deviceFacts.isTablet && isTabletWindow(width, height);

/** Small tablets held like a phone get the phone's screens. */
function isTabletWindow(windowWidth: number, windowHeight: number): boolean {
  return Math.min(windowWidth, windowHeight) >= 600 || Math.max(windowWidth, windowHeight) >= 940;
}

function useKeyboardVisible(): boolean {
  const [visible, setVisible] = useState(false);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => setVisible(true));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setVisible(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return visible;
}

/** Whether a tablet's window has room for two columns. It can share the screen with another app. */
function useIsWide(): boolean {
  const { width: currentWidth } = useWindowDimensions();
  return designConstants.isTablet() && currentWidth >= 600;
}

/** Whether a record's card sets its details in two columns. A phone held sideways has room for them too. */
function useTwoColumns(): boolean {
  return useWindowDimensions().width > 480;
}

/** Sizes in density-independent pixels, times in milliseconds; device facts as they were at start. */
export const designConstants = {
  /** A browser may lack the phone's font, and would fall back to one with serifs. */
  fontFamily: Platform.select({
    web: 'Roboto, system-ui, "Noto Sans", Arial, sans-serif',
    default: 'Roboto',
  }),
  fontSizes: {
    small: 12,
    medium: 14,
    default: 16,
    large: 18,
    headerSmall: 20,
    headerMedium: 23,
    headerLarge: 25,
  },
  paddings: {
    contentDefaultPadding: 30,
    edgePadding: 16,
    headerHorizontalPadding: 4,
    textFieldHorizontalPadding: 12,
    textFieldVerticalPadding: 8,
    paddingBetweenElementsSmall: 5,
    paddingBetweenElementsMedium: 10,
    paddingBetweenElementsLarge: 20,
    buttonMediumEmphasisPadding: 5,
  },
  heights: {
    touchableMinHeight,
    listItemMinHeightMedium: 60,
  },
  footer: { height: 50, buttonContainerHeight: 80 },
  icons: {
    wrappingCircleWidth: 28,
    wrappingCircleHeight: 28,
    size: 24,
    expandIconCorrectingMarginRight: -6,
  },
  /** A second press of a guarded control within this time is ignored as an accidental double tap. */
  buttonPressDelay: 1200,
  onePixel: 1 / PixelRatio.get(),
  headerHeight: 56,
  /** The corners of a list of sections, which on a phone runs from edge to edge. */
  drawerRadius: isTablet ? 8 : 0,
  activeOpacity: 0.8,
  maxFormWidth: 500,
  webMaxWidth: 1140,
  /**
   * Where the guide's pages live; nothing is loaded from there. Not https: once the user has allowed the app the
   * camera, Android's web view hands it to any https page without asking.
   */
  localAssetsWebViewPath: 'http://guide.brelvio.invalid/',
  isTablet: () => isTablet,
  useIsTablet: () => isTablet,
  useIsWide,
  useTwoColumns,
  useKeyboardVisible,
} as const;
