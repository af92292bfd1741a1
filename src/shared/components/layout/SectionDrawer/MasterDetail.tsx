/*
 * Draws the section headers as a list and the selected section's body in a second pane. The
 * selection is held by the caller: a press reports a tag through `onSelect`, and the new `section`
 * comes back as a prop. The list marks it in that same render, while the pane stays empty until
 * the tag has lasted 500 ms and then mounts and fades in the new body. A change of section also
 * scrolls the list just far enough to show its header.
 */
import { cloneElement, type ReactElement, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { designConstants } from '@/core/designConstants';
import { Button } from '../../buttons/Button';
import { useGuardedPress } from '../../buttons/useGuardedPress';
import { useThemeContext } from '../../theme';
import { Content, type ContentBody } from '../Content';
import { scrollIntoView } from './scrolling';
import type { SectionProps } from './Section';

/** A section, or any element that is drawn as it is. */
export interface DrawerChild extends Partial<SectionProps> {
  readonly directRender?: boolean;
}

interface Props extends Omit<ViewProps, 'style' | 'children'> {
  /**
   * They need keys: the list's rows are keyed by them, and a changed key is what makes the pane
   * start a new fade.
   */
  readonly children: readonly ReactElement<DrawerChild>[];
  readonly section?: string;
  readonly onSelect: (tag?: string) => void;
  readonly onSelectAllItems?: (tag?: string) => void;
  readonly hideNextSectionButton?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * On a small tablet held upright, a body still gets the room that it has on a phone. This limits the headers' width:
 * on Android a `minWidth` of the body would be added to its share.
 */
const phoneWidth = 340;

/** The tablet's form: headers at the left, the selected section's body at the right or, in a narrow window, below. */
export function MasterDetail(props: Props) {
  const { children, section, onSelect, onSelectAllItems, hideNextSectionButton, style, ...rest } = props;
  const { colors } = useThemeContext();
  // If the drawer fills an upright but wide window of 600, the cap on the headers is 600 - 340 =
  // 260, below the half share of 300, and the body gets 340. At 800 the cap of 460 exceeds the
  // half of 400 and changes nothing.
  const { width, height } = useWindowDimensions();
  const isWide = designConstants.useIsWide();
  const keyboardIsShown = designConstants.useKeyboardVisible();
  // After a press that leads from `about` to `notes` this is still `about` for 500 ms, and the
  // mismatch leaves the pane empty. Going back to `about` within that time shows its body again
  // without the wait.
  const shown = useLagging(section, 500);

  // "Continue to next section" leads to headers that the list may not show.
  const body = useRef<ContentBody>(null);
  // State rather than a ref, so that the effect runs again once the list has been laid out and can
  // be measured.
  const [list, setList] = useState<ContentBody | null>(null);
  const selectedHeader = useRef<View>(null);
  useEffect(() => {
    if (!list) return;
    const timer = setTimeout(() => {
      if (selectedHeader.current) scrollIntoView(list, selectedHeader.current);
    }, 0);
    return () => clearTimeout(timer);
  }, [isWide, list, section]);

  // Children without a body get no header below either, so "continue" can't lead to one.
  const sections = children.filter((child) => !child.props.directRender && child.props.children);
  const index = sections.findIndex((child) => child.props.tag === section);
  // With no selection, a section that has no tag would match by `undefined`; the first test rules
  // that out.
  const selected = section !== undefined && section === shown ? sections[index] : undefined;
  // Beyond the last section this is undefined. An unknown tag gives index -1 and so the first
  // section here, but the button is drawn only along with a selected body.
  const next = hideNextSectionButton ? undefined : sections[index + 1];
  const box = [styles.box, { backgroundColor: colors.defaultBackground }, style];
  return (
    <View {...rest} style={[styles.whole, isWide && styles.columns]}>
      <View
        style={
          isWide
            ? [styles.column, { maxWidth: width - phoneWidth }]
            : [styles.above, keyboardIsShown && styles.hidden]
        }
      >
        <Content
          scrollRef={(scroller) => {
            body.current = scroller;
          }}
          onLayout={() => setList(body.current)}
          contentContainerStyle={[styles.master, isWide && styles.besideDetail]}
        >
          <View style={box}>
            {children.map((child) => {
              if (child.props.directRender) return child;
              if (!child.props.children) return null;
              // Stripped of its `children`, the section draws a header without a chevron;
              // `childrenProps` still lets its `counter` sum up the body.
              const isSelected = child.props.tag === section;
              return (
                <View key={child.key} ref={isSelected ? selectedHeader : undefined}>
                  {cloneElement(child, {
                    children: undefined,
                    childrenProps: child.props.children.props,
                    selected: isSelected,
                    // `Section` prefers this to `onCheckPressed`, so a row with a check box
                    // selects, and the box becomes a control of its own.
                    onPress: () => onSelect(child.props.tag),
                  })}
                </View>
              );
            })}
          </View>
        </Content>
      </View>
      <View style={[styles.column, isWide && width > height && styles.wide]}>
        {selected && (
          <FadeIn key={selected.key}>
            <Content contentContainerStyle={styles.detail}>
              <View style={box}>
                {onSelectAllItems && !selected.props.hideSelectAllButton && (
                  <SelectAllButton onPress={() => onSelectAllItems(section)} />
                )}
                <View style={styles.body}>{selected.props.children}</View>
              </View>
              {next && (
                <Button
                  text={SharedStrings.text('section_drawer_continue_to_next_section')}
                  onPress={() => onSelect(next.props.tag)}
                  style={styles.next}
                />
              )}
            </Content>
          </FadeIn>
        )}
      </View>
    </View>
  );
}

/** Follows `value` once it has stayed the same for `delay` milliseconds. */
function useLagging<Value>(value: Value, delay: number): Value {
  const [lagging, setLagging] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setLagging(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return lagging;
}

function FadeIn({ children }: { readonly children: ReactElement }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const motion = Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: false });
    motion.start();
    return () => motion.stop();
  }, [opacity]);
  return <Animated.View style={[styles.pane, { opacity }]}>{children}</Animated.View>;
}

/** The second half of a double tap would take the whole selection away again. */
function SelectAllButton({ onPress }: { readonly onPress: () => void }) {
  // Being a component of its own, it can call the hook unconditionally while the pane leaves the
  // button out for some sections.
  return (
    <Button
      outlined
      text={SharedStrings.text('section_drawer_select_all_button')}
      onPress={useGuardedPress(onPress)}
      style={styles.selectAll}
    />
  );
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  whole: { flex: 1 },
  columns: { flexDirection: 'row' },
  column: { flex: 1 },
  above: { flexShrink: 1, maxHeight: '40%' },
  // The keyboard leaves room only for the body that is typed into.
  hidden: { display: 'none' },
  wide: { flex: 2 },
  pane: { flex: 1 },
  master: { paddingTop: 20, paddingHorizontal: 20 },
  besideDetail: { paddingRight: 0, paddingBottom: 20 },
  detail: { padding: 20 },
  box: { borderRadius: 8 },
  selectAll: { alignSelf: 'flex-end', marginTop: edgePadding, marginRight: edgePadding },
  body: { paddingVertical: edgePadding },
  next: { alignSelf: 'flex-end', marginTop: edgePadding, marginBottom: 36 },
});
