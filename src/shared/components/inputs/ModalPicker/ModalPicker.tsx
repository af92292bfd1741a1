/*
 * Shows the current choice in a closed field and lists its element children as rows in a layer
 * once that field is pressed. One state holds the visibility, and the field, the imperative
 * handle, the cancel button and a choice all change it. A press on a row runs `choose`, which
 * either tells the owner at once or parks the id in a ref until the layer calls `handOver` through
 * `onModalHide`. The choice itself is not stored here: the owner has to pass it back as
 * `selectedId` before the field and the rows show it.
 */
import {
  Children,
  type ComponentProps,
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useScreenLeft } from '@/core/navigation/useScreenLeft';
import { TouchableNative } from '../../buttons/TouchableNative';
import { choiceKeys } from '../../layers/choiceKeys';
import { ModalWrapper } from '../../layers/ModalWrapper';
import { Footer } from '../../layout/Footer';
import { Text } from '../../text/Text';
import { ModalPickerDefaultComponent } from './ModalPickerDefaultComponent';
import { PickerItem } from './PickerItem';

export type PickerItemId = string | number;

export interface ModalPickerHandle {
  readonly toggleModalVisibility: () => void;
}

type LayerProps = ComponentProps<typeof ModalWrapper>;

interface Props
  extends
    PropsWithChildren,
    Pick<LayerProps, 'androidInitialBarColor' | 'androidInitialBarStyle' | 'currentScene'> {
  readonly ref?: Ref<ModalPickerHandle>;
  readonly onSelect?: (id: PickerItemId) => void;
  /**
   * Null and undefined both mean that nothing is chosen.
   */
  readonly selectedId?: PickerItemId | null;
  /** Stands in the closed field while nothing is chosen. */
  readonly placeholder?: string | null;
  /**
   * Names the layer as well; without it the placeholder becomes the label, and an empty strip
   * takes the place of the heading.
   */
  readonly headerText?: string | null;
  /** The button that leaves without a choice; there is none without a text. */
  readonly cancelButtonText?: string | null;
  /** Opens the picker in place of the closed field; with false it opens through its reference alone. */
  readonly customPickerElement?: ReactElement | null | false;
  readonly endListToolTip?: ReactElement | null;
  /** Rows with a border and a circle to tick, or the children as they are. */
  readonly defaultStyleOfChildrenRendering?: boolean;
  /** Lets an owner show its next layer only once this one is gone. */
  readonly triggerSelectOnlyAfterModalWasClosed?: boolean;
  readonly autoHide?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Lets the user choose one of its children, each of which carries an `id`, from a list in a layer of its own. */
export function ModalPicker(props: Props) {
  const { ref, onSelect, selectedId = null, placeholder, headerText, cancelButtonText } = props;
  const { defaultStyleOfChildrenRendering: ticked = true, autoHide = true } = props;
  const { triggerSelectOnlyAfterModalWasClosed: waits = true } = props;
  const [modalVisible, setModalVisible] = useState(false);
  // Kept in a ref, because the id has to outlive the renders between the press and the end of the
  // closing, and setting it needs no render of its own.
  const waitingId = useRef<PickerItemId | null>(null);

  const close = () => setModalVisible(false);
  useScreenLeft(close);
  // Works from the latest state, so two calls before the next render cancel each other out instead
  // of both opening the list.
  const toggleModalVisibility = () => setModalVisible((visible) => !visible);
  useImperativeHandle(ref, () => ({ toggleModalVisibility }));

  // Settles a press on a row in one of three ways. By default the id waits for `handOver`. With
  // `triggerSelectOnlyAfterModalWasClosed` false the owner is told first and the list closes after
  // that. With `autoHide` false the owner is told at once and the list stays, whatever the other
  // flag says.
  const choose = (id: PickerItemId) => {
    // Guard against double taps: the second press arrives while the list is fading out.
    if (!modalVisible) return;
    // An id may wait only if this very press also closes the list. In a list that stays it would
    // lie there until the user leaves, and the next choice would overwrite it.
    if (autoHide && waits) waitingId.current = id;
    else onSelect?.(id);
    if (autoHide) close();
  };
  // Runs when the layer reports that it is hidden, also after a cancel; then nothing is waiting
  // and the owner hears nothing.
  const handOver = () => {
    const id = waitingId.current;
    if (!id) return;
    // Emptied before the owner is called, so that a later hiding without a choice cannot deliver
    // the same id again.
    waitingId.current = null;
    onSelect?.(id);
  };

  // `toArray` leaves out null and booleans and gives each element a key, which the rows below use;
  // the filter then drops bare strings and numbers. The children that remain must carry an `id`,
  // as the type is only asserted here.
  const items = Children.toArray(props.children).filter((child) =>
    isValidElement<{ readonly id: PickerItemId }>(child),
  );
  // Ids are compared strictly, so a `selectedId` of '2' does not match a child with the id 2.
  // Should several children share the id, the last one fills the closed field, while in the list
  // each of them is ticked. Without a match the placeholder shows.
  const selected = selectedId === null ? undefined : items.findLast(({ props: { id } }) => id === selectedId);
  return (
    <>
      {props.customPickerElement !== false && (
        <TouchableNative aria-expanded={modalVisible} onPress={toggleModalVisibility} style={props.style}>
          {props.customPickerElement ?? (
            <ModalPickerDefaultComponent>
              {selected ?? <Text lightGray>{placeholder}</Text>}
            </ModalPickerDefaultComponent>
          )}
        </TouchableNative>
      )}
      <ModalWrapper
        isVisible={modalVisible}
        closeModal={close}
        onModalHide={handOver}
        label={headerText ?? placeholder ?? undefined}
        androidInitialBarColor={props.androidInitialBarColor}
        androidInitialBarStyle={props.androidInitialBarStyle}
        currentScene={props.currentScene}
      >
        {headerText ? (
          <Text headerLarge role="heading" style={styles.header}>
            {headerText}
          </Text>
        ) : (
          <View style={styles.strip} />
        )}
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.items}
        >
          <View role={ticked ? 'radiogroup' : undefined} {...choiceKeys}>
            {items.map((item) => {
              const { id } = item.props;
              // The key sits on the wrapper, because React looks for it on the outermost element
              // of a mapped list. The tick follows `selectedId` alone, so in a list that stays
              // open it moves only when the owner passes a new one.
              return ticked ? (
                <PickerItem key={item.key} selected={id === selectedId} onPress={() => choose(id)}>
                  {item}
                </PickerItem>
              ) : (
                <TouchableNative key={item.key} onPress={() => choose(id)}>
                  {item}
                </TouchableNative>
              );
            })}
          </View>
        </ScrollView>
        {props.endListToolTip}
        {cancelButtonText ? (
          <Footer style={styles.footer}>
            <TouchableNative onPress={close} style={styles.cancel}>
              <Text center lightGray numberOfLines={1}>
                {cancelButtonText}
              </Text>
            </TouchableNative>
          </Footer>
        ) : null}
      </ModalWrapper>
    </>
  );
}

const { footer, paddings } = designConstants;

/**
 * A ScrollView grows to fill its parent by default; `flexGrow: 0` lets a short list be only as
 * tall as its rows, while a long one still shrinks to the space there is and scrolls.
 */
const styles = StyleSheet.create({
  header: {
    paddingVertical: 3 * paddings.textFieldVerticalPadding,
    paddingHorizontal: paddings.textFieldHorizontalPadding,
  },
  strip: { height: paddings.paddingBetweenElementsSmall },
  list: { flexGrow: 0 },
  items: { paddingHorizontal: paddings.textFieldHorizontalPadding },
  footer: { marginTop: -1, borderTopWidth: 0 },
  cancel: { flex: 1, height: footer.height, justifyContent: 'center' },
});
