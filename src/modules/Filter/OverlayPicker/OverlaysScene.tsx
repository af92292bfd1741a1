/*
 * Shows the overlay picker with a header, a summary that counts and resets the choices, and the
 * drawer in which they are made. The parts share no props about the choices: the drawer writes to
 * the store and the summary reads from it. Leaving therefore has nothing to save, and the filter
 * runs once the screen loses focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { resetOverlays } from '@/modules/Records/overlays';
import {
  Button,
  Container,
  FooterButton,
  Header,
  HeaderButtons,
  HeaderIcon,
  Text,
  TextButton,
  Toast,
  useThemeContext,
} from '@/shared/components';
import { performFilter } from '../actions';
import { Filter } from '../texts';
import { countOverlays } from './overlayActions';
import { OverlayDrawer } from './OverlayDrawer';

/** Chooses the values that the calendar and the report mark. Each tap is stored at once. */
export function OverlaysScene({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();

  // The calendar's marks come from the filter's run. Without one on every way out, its legend would misname them.
  useFocusEffect(useCallback(() => () => void dispatch(performFilter()), [dispatch]));

  // Shared by the back icon, the go-back button and the apply button. They differ in their looks
  // alone: none of them takes back a choice or commits one.
  const leave = () => rootNavigation.goBack({ navigation });
  const apply = Filter.text('overlays_screen_apply_button');
  // A tablet has both buttons in the header, while a phone has only the apply button, in the
  // footer.
  return (
    <Container style={!isTablet && { backgroundColor: colors.defaultBackground }}>
      <Header>
        <HeaderIcon back onPress={leave} />
        <Text headerTitle>{Filter.text('overlays_screen_screen_header')}</Text>
        {isTablet && (
          <HeaderButtons>
            <Button
              outlined
              reverse
              text={SharedStrings.text('go_back_button')}
              onPress={leave}
              style={{ borderColor: colors.white }}
            />
            <Button primary text={apply} onPress={leave} />
          </HeaderButtons>
        )}
      </Header>
      <Summary />
      <OverlayDrawer />
      {!isTablet && <FooterButton text={apply} onPress={leave} />}
    </Container>
  );
}

/**
 * Subscribes to the count by itself, so that a new total redraws this strip without rendering the
 * whole scene again.
 */
function Summary() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // A medication adds one for each of its effects: one location and a medication with two effects
  // make 3.
  const total = useAppSelector(countOverlays);
  // Takes effect at once, without asking first; the toast is what tells the user that it happened.
  const reset = () => {
    dispatch(resetOverlays());
    Toast.show({ text: Filter.text('overlays_screen_reset_toast') });
  };
  // `aria-live` lets a screen reader speak the new count after a tap elsewhere, without moving the
  // focus.
  return (
    <View
      style={[styles.summary, { backgroundColor: colors.defaultBackground, borderColor: colors.cardBorder }]}
    >
      <Text headerSmall blue>
        {Filter.text('overlays_screen_header')}
      </Text>
      <View style={styles.countRow}>
        <Text medium textSecondary aria-live="polite" style={styles.count}>
          {Filter.plurals.overlays_screen_overlays_selected_text(total, total)}
        </Text>
        <TextButton text={Filter.text('overlays_screen_reset_button')} onPress={reset} style={styles.reset} />
      </View>
    </View>
  );
}

const { heights, onePixel, paddings } = designConstants;

/**
 * A long translation or a large font may not fit on one line. The count can then shrink, and the
 * reset button can wrap below it.
 */
const styles = StyleSheet.create({
  summary: { paddingTop: 12, paddingHorizontal: paddings.edgePadding, borderBottomWidth: onePixel },
  countRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
  count: { flexShrink: 1 },
  reset: { minHeight: heights.touchableMinHeight },
});
