/*
 * Draws tabs in a sideways scrolling row and brings the selected one towards the middle. The
 * selection belongs to the caller: a press only calls onSelect, and the `selected` that comes back
 * decides the underline and the scroll position. Layout events put the bar's width and each tab's
 * rectangle into state, and an effect scrolls once both are known.
 */
import { useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../buttons/TouchableNative';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';

interface Props<Key> {
  readonly tabs: readonly { readonly key: Key; readonly label: string }[];
  /** Of the tabs; the coloured band always spans the window. */
  readonly maxWidth?: number;
  readonly selected: Key;
  readonly onSelect: (tab: Key) => void;
}

/** Tabs below a header, in a row that scrolls sideways. */
export function TopTabBar<Key extends string>({ tabs, maxWidth, selected, onSelect }: Props<Key>) {
  const { colors } = useThemeContext();
  const scroller = useRef<ScrollView>(null);
  const [barWidth, setBarWidth] = useState(0);
  // Filled tab by tab as layouts arrive, so an entry may still be missing. Each update builds on
  // the latest state, so that tabs reporting together don't overwrite one another.
  const [places, setPlaces] = useState<Partial<Record<Key, LayoutRectangle>>>({});

  // A phone can't show them all. The selected one moves to the middle, which brings its neighbours into sight.
  const place = places[selected];
  useEffect(() => {
    // Leaves equal room on both sides of the tab. With x 300, a tab 100 wide and a bar of 360, it
    // scrolls to 300 - 130 = 170, and the tab begins 130 from the bar's left edge.
    if (place && barWidth > 0) scroller.current?.scrollTo({ x: place.x - (barWidth - place.width) / 2 });
  }, [place, barWidth]);

  return (
    <View style={[styles.bar, { backgroundColor: colors.statusBarBackground }]}>
      <ScrollView
        ref={scroller}
        role="tablist"
        horizontal
        style={[styles.scroller, { maxWidth }]}
        contentContainerStyle={styles.tabs}
        showsHorizontalScrollIndicator={false}
        onLayout={(event) => setBarWidth(event.nativeEvent.layout.width)}
      >
        {tabs.map(({ key: tab, label }) => (
          <TouchableNative
            key={tab}
            role="tab"
            testID={`${tab}Tab`}
            aria-selected={tab === selected}
            onPress={() => onSelect(tab)}
            onLayout={({ nativeEvent: { layout } }) => setPlaces((known) => ({ ...known, [tab]: layout }))}
            innerStyle={[styles.tab, tab === selected && { borderBottomColor: colors.white }]}
          >
            <Text
              white
              medium
              fontWeight="500"
              numberOfLines={1}
              maxFontSizeMultiplier={1.5}
              style={styles.label}
            >
              {label}
            </Text>
          </TouchableNative>
        ))}
      </ScrollView>
    </View>
  );
}

const { heights } = designConstants;

/**
 * The scroller takes the full width until maxWidth caps it, and is then centred in the band. The
 * transparent border keeps a tab the same size whether or not it is selected.
 */
const styles = StyleSheet.create({
  bar: { height: heights.touchableMinHeight },
  scroller: { width: '100%', alignSelf: 'center' },
  tabs: { paddingHorizontal: 4 },
  tab: {
    justifyContent: 'center',
    paddingHorizontal: 12,
    // The white line would vanish into the white bar below.
    marginBottom: 2,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  label: { textTransform: 'uppercase' },
});
