/*
 * Draws a card as one column: title row, content and an optional bottom button. Unlike in the
 * collapsible card, `style` applies to the whole frame, title included.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../buttons/Button';
import { Text } from '../../text/Text';
import { useThemeContext } from '../../theme';
import { Spacer } from '../Spacer';
import { CARD_PADDING } from './cardLayout';
import type { PlainCardProps } from './props';

/** A card that is always open, with its title over the content. */
export function NonCollapsibleCardContainer(props: PlainCardProps) {
  // A missing or empty `title` still leaves a blank 20 high, plus the 16 below the row. `noTitle`
  // removes the blank as well and leaves just those 16.
  const { title, noTitle, boldTitle, titleLeft, titleStyle, bottomButton } = props;
  const { colors } = useThemeContext();
  return (
    <View style={[styles.card, { backgroundColor: colors.cardContainer }, props.style]}>
      <View style={styles.titleRow}>
        {!noTitle &&
          (title ? (
            <Text center bold={boldTitle} style={[styles.title, titleStyle]}>
              {title}
            </Text>
          ) : (
            <View style={styles.noTitle} />
          ))}
        {titleLeft && <Spacer />}
      </View>
      <View onLayout={props.onLayout} style={!props.noPadding && styles.padded}>
        {props.children}
      </View>
      {bottomButton ? (
        <Button
          outlined
          noBorder
          text={bottomButton}
          icon={props.bottomButtonIcon}
          ignoreSentenceCase
          onPress={props.onBottomButtonPress}
          style={styles.bottomButton}
        />
      ) : null}
    </View>
  );
}

/**
 * Taken off the button's left margin again: 20 - 16 = 4 outside and 16 inside put its content 20
 * from the edge, in line with the padded content above.
 */
const buttonPadding = 16;

const styles = StyleSheet.create({
  card: { marginVertical: 5 },
  titleRow: { alignItems: 'center', marginBottom: 16 },
  title: { alignSelf: 'stretch', marginTop: 32, marginBottom: 8 },
  noTitle: { height: 20 },
  padded: { paddingHorizontal: CARD_PADDING, paddingVertical: 18 },
  bottomButton: {
    alignSelf: 'flex-start',
    marginBottom: 12,
    marginLeft: CARD_PADDING - buttonPadding,
    paddingHorizontal: buttonPadding,
    borderRadius: 0,
  },
});
