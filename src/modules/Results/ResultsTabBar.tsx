import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type LayoutRectangle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Text, TouchableNative, useThemeContext } from '@/shared/components';
import { Records } from '@/modules/Records/texts';
import { resultsTabs, type ResultsTab } from './tabs';

interface Props {
  readonly selected: ResultsTab;
  readonly onSelect: (tab: ResultsTab) => void;
}

export function ResultsTabBar({ selected, onSelect }: Props) {
  const { colors } = useThemeContext();
  const scroller = useRef<ScrollView>(null);
  const [barWidth, setBarWidth] = useState(0);
  const [places, setPlaces] = useState<Partial<Record<ResultsTab, LayoutRectangle>>>({});

  // A phone can't show all five. The selected one moves to the middle, which brings its neighbours into sight.
  const place = places[selected];
  useEffect(() => {
    if (place && barWidth > 0) scroller.current?.scrollTo({ x: place.x - (barWidth - place.width) / 2 });
  }, [place, barWidth]);

  return (
    <View style={[styles.bar, { backgroundColor: colors.statusBarBackground }]}>
      <ScrollView
        ref={scroller}
        role="tablist"
        horizontal
        contentContainerStyle={styles.tabs}
        showsHorizontalScrollIndicator={false}
        onLayout={(event) => setBarWidth(event.nativeEvent.layout.width)}
      >
        {resultsTabs.map((tab) => (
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
              {Records.text(`records_tab_view_${tab}_tab_text`)}
            </Text>
          </TouchableNative>
        ))}
      </ScrollView>
    </View>
  );
}

const { heights } = designConstants;

const styles = StyleSheet.create({
  bar: { height: heights.touchableMinHeight },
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
