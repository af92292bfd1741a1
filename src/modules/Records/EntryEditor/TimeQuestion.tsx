/*
 * Shows a centred question above an outlined calendar button; the caller supplies the sentence and
 * decides what a press does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, Text, toSentenceCase, useThemeContext } from '@/shared/components';

interface Props {
  /** A sentence that names the entry's time. */
  readonly question: ReactNode;
  /**
   * Serves twice: unchanged as the button's tag, and in sentence case as its label.
   */
  readonly buttonText: string;
  readonly onPress: () => void;
}

/** Asks about the entry's time, over a button that changes it. */
export function TimeQuestion({ question, buttonText, onPress }: Props) {
  const { colors } = useThemeContext();
  return (
    <View style={styles.block}>
      <Text center textBreakStrategy="balanced">
        {question}
      </Text>
      <Button outlined tag={buttonText} onPress={onPress} style={styles.button}>
        <Icon name="calendar" color={colors.buttonBlue} />
        <Text medium blue style={styles.label}>
          {toSentenceCase(buttonText)}
        </Text>
      </Button>
    </View>
  );
}

/**
 * `flexShrink` lets a long label give way beside the icon, and `minHeight` rather than a fixed
 * height leaves the button room to grow with it.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 10, marginBottom: 16, paddingHorizontal: 16 },
  button: { minHeight: 40 },
  label: { flexShrink: 1, marginLeft: 8 },
});
