export interface Sides {
  readonly left?: number;
  readonly top?: number;
  readonly right?: number;
  readonly bottom?: number;
}

/** What a view is given. React Native sends the members of its style beside its other props. */
export interface Props {
  readonly [name: string]: unknown;
  readonly accessibilityLabel?: string;
  readonly accessibilityRole?: string;
  readonly accessibilityState?: { readonly disabled?: boolean; readonly expanded?: boolean };
  readonly activityState?: number;
  readonly backgroundColor?: number;
  readonly borderBottomColor?: number;
  readonly borderBottomWidth?: number;
  readonly borderColor?: number;
  readonly borderRadius?: number;
  readonly borderWidth?: number;
  readonly color?: number;
  readonly display?: 'none' | 'flex' | 'contents';
  readonly hitSlop?: Sides | number;
  readonly multiline?: boolean;
  readonly numberOfLines?: number;
  readonly opacity?: number;
  readonly overflow?: 'visible' | 'hidden' | 'scroll';
  readonly placeholder?: string;
  readonly pointerEvents?: 'auto' | 'none' | 'box-none' | 'box-only';
  readonly position?: 'absolute' | 'relative' | 'static';
  readonly role?: string;
  readonly text?: string;
  readonly textAlign?: string;
  readonly transform?: readonly Readonly<Record<string, unknown>>[];
  readonly zIndex?: number;
}

/** One native view, as React asks for it. */
export interface ViewNode {
  readonly tag: number;
  readonly viewName: string;
  readonly props: Props;
  /** By which React finds the component that gets an event. */
  readonly handle: object;
  readonly children: ViewNode[];
}

export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** Whether the phone takes a view off the screen: for example that of a tab which isn't the current one. */
export const isAway = ({ display, activityState }: Props) => display === 'none' || activityState === 0;

export const isModal = ({ viewName }: ViewNode) => viewName === 'RCTModalHostView';
export const isScroller = ({ viewName }: ViewNode) => viewName.endsWith('ScrollView');
export const isSideways = ({ viewName }: ViewNode) => viewName.includes('Horizontal');
export const isDrawing = ({ viewName }: ViewNode) => viewName.startsWith('RNSVGSvgView');
export const isInput = ({ viewName }: ViewNode) => viewName === 'AndroidTextInput';
export const isSwitch = ({ viewName }: ViewNode) => viewName === 'AndroidSwitch';
