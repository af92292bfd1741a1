/*
 * Draws a list row that can be ticked and, when it has children, folded. The owner holds
 * `checked`; the row itself holds only `open`, so a tick appears once the owner passes the new
 * value back. The outer component stores its newest props in a ref on each render, and the
 * memoized row reads its callbacks from there when a press comes. A row without children is one
 * single check box, while one with children has a separate check box laid over it.
 */
import {
  memo,
  type PropsWithChildren,
  type RefObject,
  useCallback,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  LayoutAnimation,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { designConstants } from '@/core/designConstants';
import { TouchableNative } from '../buttons/TouchableNative';
import { Icon } from '../Icon';
import { RevealContext, useReveal } from '../layout/RevealContext';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';

interface Props extends PropsWithChildren {
  readonly label: string;
  readonly secondaryLabel?: string;
  /** A glyph name of the app's font; without one the label's first letter stands in. */
  readonly brvicon?: string;
  /**
   * Leaves out the glyph but keeps its height, so the row does not shrink.
   */
  readonly noIcon?: boolean;
  readonly checkbox?: boolean;
  readonly checked?: boolean;
  /** Drawn in the disabled colours; a press on the row goes to `onDisabledPress`. */
  readonly disabled?: boolean;
  readonly onPress?: () => void;
  readonly onDisabledPress?: () => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly onLayout?: ViewProps['onLayout'];
}

/**
 * Compared by identity, so children built anew redraw the row. A new value of any other prop, such
 * as `style` or `noIcon`, is drawn only together with a change in one of these.
 */
const redrawnFor = ['children', 'disabled', 'label', 'secondaryLabel', 'brvicon', 'checked'] as const;

/** A row to tick; its children are further controls, shown while it is ticked. */
export function ListSectionItem(props: Props) {
  const latest = useRef(props);
  // Has no dependency list on purpose: it must run after each render, above all after those that
  // the memoized row skips.
  useLayoutEffect(() => {
    latest.current = props;
  });
  return <Row {...props} latest={latest} />;
}

/** Rows get new callbacks through `latest` only, so that long lists don't re-render with their parent. */
const Row = memo(DrawnRow, (before, after) => redrawnFor.every((name) => before[name] === after[name]));

/**
 * What is drawn comes from `props`; event handlers go through `latest`, since the props they close
 * over may be outdated.
 */
function DrawnRow({ latest, ...props }: Props & { readonly latest: RefObject<Props> }) {
  const { label, secondaryLabel, brvicon, noIcon, checkbox, checked = false, disabled, children } = props;
  const { colors } = useThemeContext();
  // Starts open, so a row that is already ticked when it appears shows its region. Unticking does
  // not reset the value.
  const [open, setOpen] = useState(true);
  // Children of null or false count as none, so a conditional child that is absent leaves a plain
  // row.
  const hasContent = Boolean(children);
  // Reaches the region through `RevealContext`. The callback needs nothing but the state setter,
  // so it can keep one identity.
  const reveal = useReveal(useCallback(() => setOpen(true), []));
  // Serves accessibility only. The region itself stays mounted while the row is ticked, and is
  // merely hidden when folded.
  const expanded = hasContent && checked && open;

  const showRegion = (shown: boolean) => {
    // Applies to the next layout change, so it has to come before the state is set.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(shown);
  };
  const toggleItem = () => {
    // Unticked, the row opens in advance: one that was folded and then unticked shows its region
    // again when ticked. Ticked, `open` keeps its value, and the call only prepares the animation
    // for the region's removal.
    if (hasContent) showRegion(checked ? open : true);
    latest.current.onPress?.();
  };
  // A press means one of three things: a disabled row reports it, a ticked row with children folds
  // or unfolds, and any other row is ticked or unticked.
  const pressRow = () => {
    if (disabled) latest.current.onDisabledPress?.();
    else if (hasContent && checked) showRegion(!open);
    else toggleItem();
  };

  // Stands last in the style list and so wins over the background in `style`. The border below is
  // applied only when disabled or ticked; otherwise the one from `style` remains.
  const background = disabled && { backgroundColor: colors.disabledBackground };
  const border = disabled ? colors.disabledBackground : checked ? colors.buttonBlue : undefined;
  // Sits inside the row when there are no children. With them it gets a button of its own beside
  // the row's, so that ticking and folding are separate presses.
  const checkMark = checkbox && (
    <View style={styles.circle}>
      <Icon
        name={checked ? 'checkbox-marked-circle' : 'checkbox-blank-circle-outline'}
        color={checked ? colors.buttonBlue : colors.textSecondary}
      />
    </View>
  );
  return (
    <View
      onLayout={(event) => latest.current.onLayout?.(event)}
      style={[
        styles.box,
        { backgroundColor: colors.defaultBackground, borderColor: colors.cardBorder },
        props.style,
        border !== undefined && { borderColor: border },
        background,
      ]}
    >
      <View>
        <TouchableNative
          onPress={pressRow}
          innerStyle={styles.row}
          // Browsers swallow presses on a disabled button, but this row may have `onDisabledPress`.
          aria-disabled={disabled && !props.onDisabledPress}
          {...(hasContent
            ? { 'aria-expanded': expanded }
            : (checkbox || props.checked !== undefined) && { role: 'checkbox', 'aria-checked': checked })}
        >
          {noIcon ? (
            <View style={styles.noIcon} />
          ) : (
            <Icon
              type="BRVIcon"
              name={brvicon}
              label={label}
              size={26}
              color={disabled ? colors.textSecondary : colors.buttonBlue}
              style={styles.glyph}
            />
          )}
          <View style={[styles.labels, hasContent && styles.besideCheckBox]}>
            <Text medium android_hyphenationFrequency="normal">
              {label}
            </Text>
            {secondaryLabel ? (
              <Text small gray>
                {secondaryLabel}
              </Text>
            ) : null}
          </View>
          {!hasContent && checkMark}
        </TouchableNative>
        {hasContent && checkMark && (
          <TouchableNative
            role="checkbox"
            aria-checked={checked}
            aria-label={label}
            onPress={toggleItem}
            style={styles.checkBox}
          >
            {checkMark}
          </TouchableNative>
        )}
      </View>
      {hasContent && checked && (
        // Folded, it keeps what was typed into it.
        <View style={open ? styles.region : styles.folded}>
          <RevealContext value={reveal}>{children}</RevealContext>
        </View>
      )}
    </View>
  );
}

const { heights, icons } = designConstants;

/**
 * `besideCheckBox` keeps the labels clear of `checkBox`, which is positioned absolutely and takes
 * no room in the row.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: heights.listItemMinHeightMedium,
    width: '100%',
    marginBottom: 5,
    borderWidth: 1,
    borderRadius: 4,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 16,
    paddingLeft: 12,
    paddingRight: 8,
  },
  glyph: { marginRight: 8 },
  noIcon: { height: 28 },
  labels: { flex: 1, marginRight: 4 },
  besideCheckBox: { marginRight: 56 },
  circle: {
    width: icons.wrappingCircleWidth,
    height: icons.wrappingCircleHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checkBox: { position: 'absolute', right: 8, top: 0, bottom: 0, justifyContent: 'center' },
  folded: { display: 'none' },
  region: { padding: 8, paddingLeft: 7 },
});
