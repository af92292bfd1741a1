import type { PanResponderGestureState } from 'react-native';

/** Moves a row of a sortable list; the list gives each row its own. */
export interface RowDrag {
  readonly onStartDrag: () => void;
  readonly onDrag: (gesture: PanResponderGestureState) => void;
  readonly onEndDrag: () => void;

  /** Where the row stands among those that can be moved, from 1 on. */
  readonly place: number;
  readonly count: number;
  /** Moves the row by some places, as far as there are any. Up is negative. */
  readonly onStep: (places: number) => void;
}
