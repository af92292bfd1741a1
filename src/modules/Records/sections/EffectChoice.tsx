import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import {
  baseColors,
  choiceKeys,
  getSeverityColor,
  Text,
  TouchableNative,
  useThemeContext,
} from '@/shared/components';
import type { EffectType } from '../model';

/** With large letters, a button that would break its word moves below the others. */
const roomForWord = 76;

const severities: Readonly<Record<EffectType, number>> = { alleviating: 0, ineffective: 5, aggravating: 10 };

interface Props<Effect extends EffectType> {
  /** What the question is about. */
  readonly subject: string;
  readonly question: string;
  readonly effects: readonly { readonly effect: Effect; readonly text: string }[];
  readonly selected: EffectType;
  readonly onSelect: (effect: Effect) => void;
}

/** Asks what something did to the pain. */
export function EffectChoice<Effect extends EffectType>(props: Props<Effect>) {
  const { subject, question, effects, selected, onSelect } = props;
  return (
    <>
      <Text small textSecondary style={styles.question}>
        {question}
      </Text>
      <View role="radiogroup" aria-label={`${subject}: ${question}`} {...choiceKeys} style={styles.row}>
        {effects.map(({ effect, text }) => (
          <EffectButton
            key={effect}
            role="radio"
            effect={effect}
            text={text}
            isSelected={effect === selected}
            onPress={() => onSelect(effect)}
          />
        ))}
      </View>
    </>
  );
}

interface ButtonProps {
  readonly role: 'radio' | 'checkbox';
  readonly effect: EffectType;
  readonly text: string;
  readonly isSelected: boolean;
  readonly onPress: () => void;
}

export function EffectButton({ role, effect, text, isSelected, onPress }: ButtonProps) {
  const { colors } = useThemeContext();
  // Three buttons in a row leave no room for long Russian and German words on the narrowest screens.
  const { width, fontScale } = useWindowDimensions();
  const isNarrow = width < (designConstants.isTablet() ? 720 : 360);
  const backgroundColor = isSelected ? getSeverityColor(severities[effect]) : colors.defaultWindowBg;
  return (
    <TouchableNative
      role={role}
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.button, { backgroundColor, flexBasis: roomForWord * fontScale }]}
    >
      <Text small={isNarrow} medium={!isNarrow} center textSecondary style={isSelected && styles.selected}>
        {text}
      </Text>
    </TouchableNative>
  );
}

const styles = StyleSheet.create({
  question: { marginVertical: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  // In both themes, as on the slider: white can't be read on yellow.
  selected: { color: baseColors.black },
  button: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 48,
    justifyContent: 'center',
    padding: 2,
    borderRadius: 4,
  },
});
