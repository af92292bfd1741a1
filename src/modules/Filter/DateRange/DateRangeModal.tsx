import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalLayer, useThemeContext } from '@/shared/components';
import { Filter } from '../texts';
import { EditDateRangeContent } from './EditDateRangeContent';

interface Props {
  readonly modalVisible: boolean;
  /** Closes the panel: what is chosen in it applies at once. */
  readonly onApplyPress: () => void;
  /** Moves the panel down to where the screen has its date-range bar. */
  readonly topMargin?: number;
}

export function DateRangeModal({ modalVisible, onApplyPress, topMargin = 0 }: Props) {
  const { colors } = useThemeContext();
  const { top } = useSafeAreaInsets();
  return (
    <ModalLayer
      label={Filter.text('daterange_dialog_label')}
      visible={modalVisible}
      onLeave={onApplyPress}
      style={styles.layer}
    >
      <ScrollView
        style={[
          styles.panel,
          { marginTop: top + panelTop + topMargin, backgroundColor: colors.defaultBackground },
        ]}
      >
        <EditDateRangeContent onPress={onApplyPress} />
      </ScrollView>
    </ModalLayer>
  );
}

/** Below the header, a tab bar and the date-range bar. */
const panelTop = 145;

const styles = StyleSheet.create({
  layer: { alignItems: 'flex-end' },
  panel: { flexGrow: 0, flexShrink: 1, minWidth: 230 },
});
