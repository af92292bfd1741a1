import { NavigationRouteContext, useScrollToTop } from '@react-navigation/native';
import {
  Component,
  createRef,
  type PropsWithChildren,
  type Ref,
  type RefObject,
  useContext,
  useImperativeHandle,
  useRef,
} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { designConstants } from '@/core/designConstants';
import { omit } from '@/core/omit';
import { ShieldedContent } from '../layers/TouchShield';
import { useKeyboardOverlap } from './useKeyboardOverlap';

/** The distance to the edges belongs to the content, where it scrolls along. */
const ownPaddings = new Set([
  'padding',
  'paddingTop',
  'paddingBottom',
  'paddingLeft',
  'paddingRight',
] as const);

interface BodyProps extends PropsWithChildren<ScrollViewProps> {
  readonly defaultPadding?: boolean;
  /** The content fills the visible height. */
  readonly grow?: boolean;
  /** Receives the body once it exists, to scroll it and to measure against it. */
  readonly scrollRef?: (body: ContentBody) => void;
  readonly form?: boolean;
  readonly fullWidth?: boolean;
}

/** The scrolling body itself; screens reach it through `Content`. */
export class ContentBody extends Component<BodyProps> {
  /** An instance field instead of state, so that scrolling causes no re-render. */
  currentScroll = 0;
  visibleHeight = 0;
  /** The view that holds the children: positions within the body are measured against it. */
  readonly holder = createRef<View>();
  private readonly scrollView = createRef<ScrollView>();
  private hiddenAt: number | null = null;

  override componentDidMount() {
    this.props.scrollRef?.(this);
  }

  scrollContentTo(target: { x?: number; y?: number; animated?: boolean }): void {
    this.scrollView.current?.scrollTo(target);
  }

  private readonly onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.currentScroll = event.nativeEvent.contentOffset.y;
    this.props.onScroll?.(event);
  };

  /** A body laid out without height forgets its offset: it is put back once there is height again. */
  private readonly onLayout = (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    this.visibleHeight = height;
    if (height === 0) {
      this.hiddenAt ??= this.currentScroll;
    } else if (this.hiddenAt !== null) {
      const y = this.hiddenAt;
      this.hiddenAt = null;
      setTimeout(() => this.scrollContentTo({ x: 0, y, animated: false }), 0);
    }
    this.props.onLayout?.(event);
  };

  override render() {
    const { defaultPadding, grow, style, contentContainerStyle, children, ...scrollProps } = this.props;
    return (
      <>
        <ScrollToTop scrollView={this.scrollView} />
        <ScrollView
          {...scrollProps}
          ref={this.scrollView}
          style={[styles.scroll, omit(StyleSheet.flatten(style) ?? {}, ownPaddings)]}
          contentContainerStyle={grow && styles.grow}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={10}
          onScroll={this.onScroll}
          onLayout={this.onLayout}
        >
          <View
            ref={this.holder}
            style={[grow && styles.grow, defaultPadding && styles.padded, contentContainerStyle]}
          >
            <ShieldedContent>{children}</ShieldedContent>
          </View>
        </ScrollView>
      </>
    );
  }
}

/** A press on the tab of a screen that is shown already scrolls its body up. */
function ScrollToTop({ scrollView }: { scrollView: RefObject<ScrollView | null> }) {
  return useContext(NavigationRouteContext) ? <TabPressListener scrollView={scrollView} /> : null;
}

function TabPressListener({ scrollView }: { scrollView: RefObject<ScrollView | null> }) {
  useScrollToTop(scrollView);
  return null;
}

export interface ContentHandle {
  readonly componentRef: ContentBody | null;
}

interface ContentProps extends BodyProps {
  readonly ref?: Ref<ContentHandle>;
}

/** The body of a screen. It ends above the on-screen keyboard, so that the focused input stays in sight. */
export function Content({ ref, ...props }: ContentProps) {
  const body = useRef<ContentBody>(null);
  useImperativeHandle(ref, () => ({
    get componentRef() {
      return body.current;
    },
  }));
  const { overlap, ...area } = useKeyboardOverlap();
  return (
    <View {...area} style={[styles.keyboardArea, { paddingBottom: overlap }]}>
      <ContentBody {...props} ref={body} />
    </View>
  );
}

const styles = StyleSheet.create({
  keyboardArea: { flexGrow: 1, flexShrink: 1 },
  scroll: { flexGrow: 1, backgroundColor: 'transparent' },
  grow: { flexGrow: 1 },
  padded: { padding: designConstants.paddings.contentDefaultPadding },
});
