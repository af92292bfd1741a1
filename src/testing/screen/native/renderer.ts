/*
 * Takes the tree of views that React builds through `fabric` and hands it to the screen, which
 * knows places and current props. React clones nodes instead of changing them, collects the new
 * roots in a child set and shows them with `completeRoot`. Changes that go round React, from an
 * animation or a command, arrive through `change`. Both ways end in `onChange`. Events go in the
 * opposite direction: `send` gives them to the handler that React has registered.
 */
import type { Props, ViewNode } from '../nodes';
import type { Screen } from '../Screen';
import type { Clock } from './Clock';

type Tagged = Pick<ViewNode, 'tag'>;
type Tell = (...values: number[]) => void;
type EventHandler = (handle: object, type: string, event: object) => void;

/** React's names for how soon it has to answer an event. */
const priorities = { discrete: 2, continuous: 8, usual: 32, idle: 268435456 };

/** React sends only what is new, and null for what has gone. */
const withNews = (props: Props, news: Props | null): Props =>
  Object.fromEntries(Object.entries({ ...props, ...news }).filter(([, value]) => value !== null));

interface Options {
  readonly screen: Screen;
  readonly clock: Clock;
  /** Called after React, an animation or the app has changed a view. */
  readonly onChange: () => void;
  readonly commands: Readonly<Record<string, (node: ViewNode, values: never) => void>>;
}

/** The door through which React Native's own JavaScript builds, measures and commands native views. */
export function createRenderer({ screen, clock, onChange, commands }: Options) {
  // Until React registers its own handler, events are dropped silently.
  let handler: EventHandler = () => {};
  let priority = priorities.usual;

  // The clone keeps tag and handle, so it still counts as the same view. Its list of children is a
  // copy, because `appendChild` pushes into that list and would otherwise alter the older node
  // too. Names in `news` are forgotten as changes on the screen, since React has now given them a
  // value itself.
  function clone(node: ViewNode, children: readonly ViewNode[] = [], news: Props | null = null): ViewNode {
    if (news) screen.forgetChanges(node, Object.keys(news));
    return { ...node, props: withNews(node.props, news), children: [...children] };
  }
  function change(node: Tagged, props: Props): void {
    screen.change(node, props);
    onChange();
  }

  const measuring = {
    measure(node: Tagged, tell: Tell) {
      // A node for which the screen has no box is told as lying at 0, 0.
      const { x, y } = screen.boxOf(node) ?? { x: 0, y: 0 };
      const place = screen.placeOf(node);
      tell(x, y, place.width, place.height, place.x, place.y);
    },
    measureInWindow(node: Tagged, tell: Tell) {
      const { x, y, width, height } = screen.placeOf(node);
      tell(x, y, width, height);
    },
    measureLayout(node: Tagged, other: Tagged, _fail: () => void, tell: Tell) {
      const [inner, outer] = [screen.placeOf(node), screen.placeOf(other)];
      // Both places count from the same origin, so their difference is the place within `other`:
      // 50 inside 20 gives 30.
      tell(inner.x - outer.x, inner.y - outer.y, inner.width, inner.height);
    },
    getBoundingClientRect(node: Tagged) {
      const { x, y, width, height } = screen.placeOf(node);
      return [x, y, width, height];
    },
    setNativeProps: change,
  };

  const fabric = {
    ...measuring,
    createNode: (
      tag: number,
      viewName: string,
      _root: number,
      props: Props | null,
      handle: object,
    ): ViewNode => ({
      tag,
      viewName,
      handle,
      props: withNews({}, props),
      children: [],
    }),
    cloneNode: (node: ViewNode) => clone(node, node.children),
    cloneNodeWithNewChildren: (node: ViewNode, children?: ViewNode[]) => clone(node, children),
    cloneNodeWithNewProps: (node: ViewNode, props: Props | null) => clone(node, node.children, props),
    // One value means props alone, and the clone starts empty for React to append children. Two
    // values are the children and then the props.
    cloneNodeWithNewChildrenAndProps: (
      node: ViewNode,
      ...rest: [Props | null] | [ViewNode[], Props | null]
    ) => (rest.length === 2 ? clone(node, ...rest) : clone(node, [], rest[0])),
    createChildSet: (): ViewNode[] => [],
    appendChild(parent: ViewNode, child: ViewNode) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot(_root: number, set: readonly ViewNode[]) {
      screen.render(set);
      onChange();
    },
    registerEventHandler(given: EventHandler) {
      handler = given;
    },
    dispatchCommand(node: Tagged, name: string, values: readonly unknown[]) {
      // React may hold an older clone, so the command gets the node that the screen has now. A
      // view that has gone, or a command without an entry, is passed over.
      const current = screen.current(node);
      if (current) commands[name]?.(current, values as never);
    },
    sendAccessibilityEvent() {},
    setIsJSResponder() {},
    findShadowNodeByTag_DEPRECATED: (tag: number) => screen.current({ tag }) ?? null,
    configureNextLayoutAnimation: (_config: object, onEnd: () => void) => void clock.setTimeout(onEnd),
    unstable_DefaultEventPriority: priorities.usual,
    unstable_DiscreteEventPriority: priorities.discrete,
    unstable_ContinuousEventPriority: priorities.continuous,
    unstable_IdleEventPriority: priorities.idle,
    unstable_getCurrentEventPriority: () => priority,
  };

  return {
    fabric,
    measuring,
    change,
    /** Tells the app what happened to a view. */
    send(node: ViewNode, type: string, event: object = {}): void {
      // React asks for the priority while the handler runs, so it has to be set before the call
      // and put back after it. `topTouchEnd` gives 2, `topChange` gives 32.
      priority = type.startsWith('topTouch') ? priorities.discrete : priorities.usual;
      // An event that brings its own `target` keeps it, because its members are spread last.
      handler(node.handle, type, { target: node.tag, ...event });
      priority = priorities.usual;
    },
  };
}

export type Renderer = ReturnType<typeof createRenderer>;
