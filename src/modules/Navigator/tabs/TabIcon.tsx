/*
 * Draws the picture of one bottom tab in the colour for active or inactive, and lays a red dot
 * over the menu tab while the store counts questionnaires to be completed.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { RouteName } from '@/core/navigation/screens';
import { useAppSelector } from '@/core/store/hooks';
import { PainGuideIcon } from '@/modules/PainGuide/PainGuideIcon';
import { Icon, useThemeContext } from '@/shared/components';

interface Props {
  readonly tab: RouteName<'tab'>;
  readonly active: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * The guide's tab is left out because it draws its own component. A new tab without a glyph here
 * fails to compile.
 */
const glyphs: Readonly<Record<Exclude<Props['tab'], 'painGuideHome'>, string>> = {
  main: 'home',
  results: 'file',
  reports: 'file-document',
  menuTab: 'menu',
};

export function TabIcon({ tab, active, style }: Props) {
  const { colors } = useThemeContext();
  const dueQuestionnaires = useAppSelector(
    ({ questionnaires }) => questionnaires.questionnairesToBeCompleted,
  );
  const color = active ? colors.buttonBlue : colors.textSecondary;
  return (
    <View style={style}>
      {tab === 'painGuideHome' ? (
        <PainGuideIcon color={color} />
      ) : (
        <Icon name={glyphs[tab]} size={24} color={color} />
      )}
      {tab === 'menuTab' && dueQuestionnaires > 0 && (
        <View style={[styles.dot, { backgroundColor: colors.red }]} />
      )}
    </View>
  );
}

/**
 * Placed absolutely, the dot takes no room, so the icon stays where it is when the dot comes or
 * goes.
 */
const styles = StyleSheet.create({
  dot: { position: 'absolute', top: 2, right: 0, width: 8, height: 8, borderRadius: 4 },
});
