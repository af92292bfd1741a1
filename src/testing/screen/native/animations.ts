/*
 * Keeps a graph of animated nodes and passes what comes out of it to views. Values are pulled:
 * reading a node computes it anew from its inputs, down to the nodes of type `value`. Changes are
 * pushed the other way: setting a value follows the targets and hands fresh props to the views
 * connected along the path. An animation sets its end value from a timer on the given clock, so it
 * finishes only when that clock moves on.
 */
import type { Props } from '../nodes';
import type { Clock } from './Clock';

interface Interpolation {
  readonly inputRange: readonly number[];
  readonly outputRange: readonly (number | string)[];
  readonly extrapolateLeft?: string;
  readonly extrapolateRight?: string;
}

type Config =
  | { readonly type: 'value'; readonly value: number; readonly offset: number }
  | ({ readonly type: 'interpolation' } & Interpolation)
  | { readonly type: 'addition' | 'subtraction' | 'multiplication'; readonly input: readonly number[] }
  | { readonly type: 'transform'; readonly transforms: readonly Transform[] }
  | { readonly type: 'style'; readonly style: Readonly<Record<string, number>> }
  | { readonly type: 'props'; readonly props: Readonly<Record<string, number>> };

type Transform = { readonly property: string } & (
  | { readonly type: 'animated'; readonly nodeTag: number }
  | { readonly type: 'static'; readonly value: unknown }
);

interface AnimatedNode {
  config: Config;
  value: number;
  offset: number;
  /**
   * What an interpolation reads. Other types name their inputs in their config, though connecting
   * fills this in for them too, with the source connected last.
   */
  source?: number;
  readonly targets: Set<number>;
  readonly views: Set<number>;
}

type End = (result: { finished: boolean; value?: number; offset?: number }) => void;

/** In milliseconds. The steps between start and end aren't shown. */
const duration = 100;

function interpolate(given: Interpolation, input: number): number | string {
  const { inputRange, outputRange, extrapolateLeft, extrapolateRight } = given;
  const end = Math.max(
    1,
    inputRange.findIndex((stop, place) => place > 0 && input <= stop),
  );
  const [from, to] = [inputRange[end - 1]!, inputRange[end]!];
  const isClamped = (input < from ? extrapolateLeft : extrapolateRight) === 'clamp';
  // Two equal stops would divide by zero, so such a step counts as fully taken.
  const whole = to === from ? 1 : (input - from) / (to - from);
  // Between stops 0 and 10 with outputs 100 and 200, an input of 5 has the share 0.5 and gives
  // 150. An input of -5 gives 50, or 100 if the left side is clamped.
  const share = isClamped ? Math.min(1, Math.max(0, whole)) : whole;
  const [first, last] = [outputRange[end - 1]!, outputRange[end]!];
  if (typeof first === 'number') return first + (Number(last) - first) * share;
  // Texts such as "45deg" or a colour differ only in their numbers.
  const numbers = /-?[\d.]+/g;
  const lasts = String(last).match(numbers) ?? [];
  let place = 0;
  // Numbers pair up by their order: halfway from "0deg" to "90deg" is "45deg". The text around
  // them comes from the first output, and a number without a partner stays as it is.
  return first.replace(numbers, (number) => {
    const next = Number(lasts[place++] ?? number);
    return String(Number(number) + (next - Number(number)) * share);
  });
}

/** The native side of React Native's `Animated`. Every animation jumps to its end a moment after it starts. */
export function createAnimations(clock: Clock, changeView: (tag: number, props: Props) => void) {
  const nodes = new Map<number, AnimatedNode>();
  // What to call when an animation ends, by its id. An entry is removed before its callback runs,
  // so one start can't report both a finish and a stop.
  const running = new Map<number, End>();

  const numberOf = (tag: number) => Number(valueOf(tag));
  const valuesOf = (tags: Readonly<Record<string, number>>) =>
    Object.fromEntries(Object.entries(tags).map(([name, tag]) => [name, valueOf(tag)]));

  function valueOf(tag: number): unknown {
    const node = nodes.get(tag);
    // A node that is dropped or was never made counts as 0 instead of throwing. An interpolation
    // without a source therefore reads 0 as its input.
    if (!node) return 0;
    const { config } = node;
    switch (config.type) {
      case 'value':
        return node.value + node.offset;
      case 'interpolation':
        return interpolate(config, numberOf(node.source!));
      case 'addition':
        return config.input.reduce((sum, each) => sum + numberOf(each), 0);
      case 'subtraction':
        return numberOf(config.input[0]!) - numberOf(config.input[1]!);
      case 'multiplication':
        return config.input.reduce((product, each) => product * numberOf(each), 1);
      case 'transform':
        return config.transforms.map((each) => ({
          [each.property]: each.type === 'animated' ? valueOf(each.nodeTag) : each.value,
        }));
      case 'style':
        return valuesOf(config.style);
      case 'props':
        // The names of the inputs are dropped and their objects merged, so the members of a style
        // land directly among the view's props.
        return Object.assign({}, ...Object.values(config.props).map(valueOf));
    }
  }

  function show(tag: number): void {
    const node = nodes.get(tag);
    node?.views.forEach((view) => changeView(view, valueOf(tag) as Props));
    // This recursion ends only if the connections form no circle. A target that two paths reach is
    // shown twice, with the same value.
    node?.targets.forEach(show);
  }
  function set(tag: number, value: number): void {
    const node = nodes.get(tag);
    if (!node) return;
    node.value = value;
    show(tag);
  }

  return {
    createAnimatedNode(tag: number, config: Config) {
      const { value, offset } = config.type === 'value' ? config : { value: 0, offset: 0 };
      nodes.set(tag, { config, value, offset, targets: new Set(), views: new Set() });
    },
    updateAnimatedNodeConfig: (tag: number, config: Config) =>
      void Object.assign(nodes.get(tag)!, { config }),
    dropAnimatedNode: (tag: number) => void nodes.delete(tag),
    connectAnimatedNodes(source: number, target: number) {
      // Both nodes have to exist by now, or this throws.
      nodes.get(source)!.targets.add(target);
      nodes.get(target)!.source = source;
    },
    disconnectAnimatedNodes: (source: number, target: number) =>
      void nodes.get(source)?.targets.delete(target),
    connectAnimatedNodeToView(tag: number, view: number) {
      nodes.get(tag)!.views.add(view);
      // The view takes on the present value at once instead of waiting for the next change.
      show(tag);
    },
    disconnectAnimatedNodeFromView: (tag: number, view: number) => void nodes.get(tag)?.views.delete(view),
    setAnimatedNodeValue: set,
    setAnimatedNodeOffset: (tag: number, offset: number) => void Object.assign(nodes.get(tag)!, { offset }),
    getValue: (tag: number, tell: (value: number) => void) => tell(numberOf(tag)),
    startAnimatingNode(
      id: number,
      tag: number,
      { toValue, iterations }: { toValue?: number; iterations?: number },
      end: End,
    ) {
      running.set(id, end);
      const isEndless = iterations === -1;
      // It gets no timer and its value stays put; it remains in `running` until `stopAnimation`
      // ends it.
      if (isEndless) return;
      clock.setTimeout(() => {
        // The timer isn't cleared when an animation is stopped, so it checks here whether there is
        // still something to finish.
        if (!running.delete(id)) return;
        // The value comes before the callback, so whoever reads the node in `end` finds the final
        // one.
        if (toValue !== undefined) set(tag, toValue);
        end({ finished: true, value: toValue, offset: 0 });
      }, duration);
    },
    stopAnimation(id: number) {
      const end = running.get(id);
      running.delete(id);
      end?.({ finished: false });
    },
  };
}
