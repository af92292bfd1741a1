import { StyleSheet } from 'react-native';
import { TextButton } from '@/shared/components';
import { Feed } from '../texts';

const keys = {
  record: 'main_screen_add_record_button',
  reflection: 'main_screen_add_daily_reflection_button',
} as const;

interface Props {
  readonly kind: keyof typeof keys;
  readonly onPress: () => void;
}

export function AddLink({ kind, onPress }: Props) {
  return <TextButton icon="plus" text={Feed.text(keys[kind])} onPress={onPress} style={styles.link} />;
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
});
