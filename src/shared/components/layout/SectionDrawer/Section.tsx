import {
  cloneElement,
  type ComponentType,
  type ReactElement,
  type ReactNode,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { trackButtonPress } from '@/core/reporting/tracking';
import { useThemeContext } from '../../theme';
import { Collapsible } from '../Collapsible';
import type { ContentBody } from '../Content';
import { RevealContext, useReveal } from '../RevealContext';
import { scrollToTop } from './scrolling';
import { SectionHeader, type SectionHeading } from './SectionHeader';

export interface SectionProps extends SectionHeading {
  /** The section's name within its drawer and in press reports. */
  readonly tag?: string;
  /** Sums up the body at the right of the header; it gets the body's props, or `childrenProps`. */
  readonly counter?: (props: never) => ReactNode;
  readonly childrenProps?: object;
  /** More space above or below. */
  readonly first?: boolean;
  readonly last?: boolean;
  /** The body in which the section scrolls into view when it opens. */
  readonly scroll?: ContentBody | null;
  /** Initially open. */
  readonly expanded?: boolean;
  /** Replaces opening and closing. */
  readonly onPress?: () => void;
  readonly hideSelectAllButton?: boolean;
  /** The section's body; while it is open it gets the prop `expanded`. */
  readonly children?: ReactElement<object>;
}

/** A titled card that opens to show its body. */
export function Section(props: SectionProps) {
  const { tag, counter, childrenProps, first, last, scroll, onPress, children, ...heading } = props;
  const { colors } = useThemeContext();
  const [expanded, setExpanded] = useState(props.expanded ?? false);
  const bodyReady = useNextTick();
  const card = useRef<View>(null);
  const scrolling = useRef(false);
  // What is revealed scrolls by itself to the control in question.
  const staysInPlace = useRef(false);
  const open = useCallback(() => {
    staysInPlace.current = true;
    setExpanded(true);
  }, []);
  const reveal = useReveal(open);

  const scrollIntoView = () => {
    if (!scroll || !card.current || scrolling.current) return;
    scrolling.current = true;
    scrollToTop(scroll, card.current, () => {
      scrolling.current = false;
    });
  };
  const toggle = () => {
    staysInPlace.current = false;
    if (!expanded) {
      trackButtonPress(`Section Header ${tag ?? heading.header}`);
      scrollIntoView();
    }
    setExpanded(!expanded);
  };

  const Summary = counter as ComponentType<object> | undefined;
  const background = { backgroundColor: colors.defaultBackground };
  return (
    <View ref={card} style={[styles.card, first && styles.first, last && styles.last, background]}>
      <View style={[styles.box, background, { borderColor: colors.cardBorder }]}>
        <SectionHeader
          {...heading}
          expanded={expanded}
          onPress={onPress ?? heading.onCheckPressed ?? (children && toggle)}
          onExpandPressed={children && toggle}
          counter={Summary && <Summary {...(childrenProps ?? children?.props)} />}
        />
        {children && (
          // A list that ended above can't scroll far enough before the body has unfolded.
          <Collapsible collapsed={!expanded} onOpened={() => !staysInPlace.current && scrollIntoView()}>
            <RevealContext value={reveal}>
              {bodyReady && cloneElement(children, { expanded } as object)}
            </RevealContext>
          </Collapsible>
        )}
      </View>
    </View>
  );
}

/** Bodies are built after the headers have been drawn, so that a long drawer shows at once. */
function useNextTick(): boolean {
  const [passed, setPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setPassed(true), 0);
    return () => clearTimeout(timer);
  }, []);
  return passed;
}

const isTablet = designConstants.isTablet();
const radius = designConstants.drawerRadius;
/** Hides the gap that fractional heights would leave between two cards. */
const overlap = 1;

const styles = StyleSheet.create({
  card: {
    paddingTop: 5,
    paddingBottom: 5 + overlap,
    marginBottom: -overlap,
    paddingHorizontal: isTablet ? 0 : 10,
  },
  first: { paddingTop: 10, borderTopLeftRadius: radius, borderTopRightRadius: radius },
  last: { paddingBottom: 10 + overlap, borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  box: { marginHorizontal: isTablet ? 10 : 0, padding: 1, borderWidth: 1, borderRadius: 4 },
});
