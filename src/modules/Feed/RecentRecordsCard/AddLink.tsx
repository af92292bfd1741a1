import { StyleSheet } from 'react-native';
import { formatReading } from '@/core/dates';
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { TextButton, toSentenceCase } from '@/shared/components';
import { Feed } from '../texts';

const keys = {
  record: 'main_screen_add_record_button',
  reflection: 'main_screen_add_daily_reflection_button',
} as const;

interface Props {
  readonly kind: keyof typeof keys;
  readonly day: number;
  readonly onPress: () => void;
}

/** Adds an entry to a day, which only its spoken name tells: the eye sees where it stands. */
export function AddLink({ kind, day, onPress }: Props) {
  const text = Feed.text(keys[kind]);
  return (
    <TextButton
      icon="plus"
      text={text}
      aria-label={`${toSentenceCase(text)}: ${formatReading(day * MILLISECONDS_IN_DAY, 'medium')}`}
      onPress={onPress}
      style={styles.link}
    />
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
});
