/*
 * Shows actions as rows of a `ModalPicker` and passes the id of the chosen one to `onItemPress`.
 * The picker holds the open state; this component supplies the rows, the element that opens it and
 * the select handler, and hands on the remaining props. A parent can also open or close the sheet
 * through `ref`, which reaches the picker by way of `inner`.
 */
import { type ComponentProps, type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useGuardedPress } from '../buttons/useGuardedPress';
import { Icon } from '../Icon';
import { ModalPicker, type ModalPickerHandle, type PickerItemId } from '../inputs/ModalPicker/ModalPicker';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';
import type { MenuItem } from './Menu';

interface ListActionSheetHandle {
  readonly toggleVisibility: () => void;
}

/**
 * Derived from the component, so the props passed on below keep the picker's own types.
 */
type PickerProps = ComponentProps<typeof ModalPicker>;

interface Props extends Pick<
  PickerProps,
  | 'selectedId'
  | 'headerText'
  | 'triggerSelectOnlyAfterModalWasClosed'
  | 'autoHide'
  | 'androidInitialBarColor'
  | 'androidInitialBarStyle'
  | 'style'
> {
  readonly ref?: Ref<ListActionSheetHandle>;
  /** An empty option shows no row. */
  readonly items: readonly (MenuItem | null | undefined | false)[];
  /**
   * Gets the id as a string, whatever type the picker reports.
   */
  readonly onItemPress: (id: string) => void;
  /** Opens the sheet from a blue text with an arrow, instead of from the children. */
  readonly picker?: boolean;
  /**
   * Read only when `picker` is set.
   */
  readonly pickerText?: string;
  readonly children?: ReactElement | null;
}

/** A list of actions, each with its icon, in a layer of its own. */
export function ListActionSheet(props: Props) {
  // What is named here stays out of `layer` and so doesn't reach the picker by the spread;
  // `selectedId` serves to colour its row.
  const { ref, items, onItemPress, selectedId, picker, pickerText, children, ...layer } = props;
  const { colors } = useThemeContext();
  const inner = useRef<ModalPickerHandle>(null);
  // Exposes one method instead of the picker's whole handle. `inner.current` is read at the time
  // of the call, so a call made while no picker is mounted does nothing.
  useImperativeHandle(ref, () => ({
    toggleVisibility: () => inner.current?.toggleModalVisibility(),
  }));

  const onItemSelected = useGuardedPress((id: PickerItemId) => onItemPress(String(id)));
  // `picker` wins over `children`. Missing children become `false`, so the picker gets a value
  // other than null or undefined even when there is nothing to draw.
  const opener = picker ? (
    <View style={styles.opener}>
      <Text blue>{` ${pickerText} `}</Text>
      <Icon name="menu-down" size={20} color={colors.buttonBlue} />
    </View>
  ) : (
    (children ?? false)
  );
  // Order matters here: `triggerSelectOnlyAfterModalWasClosed` stands before the spread, so a
  // caller can override it, while the props after the spread can't be replaced from outside.
  return (
    <ModalPicker
      triggerSelectOnlyAfterModalWasClosed={false}
      {...layer}
      ref={inner}
      defaultStyleOfChildrenRendering={false}
      customPickerElement={opener}
      onSelect={onItemSelected}
    >
      {items.map(
        (item) =>
          item && (
            <View key={item.id} id={item.id} style={styles.row}>
              {item.icon && (
                <Icon type={item.iconType} name={item.icon} color={colors.gray} style={styles.icon} />
              )}
              <Text
                style={[styles.text, { color: item.id === selectedId ? colors.buttonBlue : colors.gray }]}
              >
                {item.text}
              </Text>
            </View>
          ),
      )}
    </ModalPicker>
  );
}

const { heights, paddings } = designConstants;

const styles = StyleSheet.create({
  opener: { flexDirection: 'row', alignItems: 'center' },
  row: { minHeight: heights.listItemMinHeightMedium, flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: paddings.edgePadding },
  text: { flexShrink: 1 },
});
