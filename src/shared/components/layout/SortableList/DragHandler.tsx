/*
 * Draws a row's grip and turns touches and accessibility steps on it into calls on the RowDrag it
 * is given. A touch runs through one PanResponder to onStartDrag, onDrag and onEndDrag. Steps from
 * stepControl pass through `step` to onStep, and the place text that results is then handed to
 * followView.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { followView } from '@/platform/screenReader';
import { Icon } from '../../Icon';
import { useThemeContext } from '../../theme';
import type { RowDrag } from './RowDrag';
import { stepControl } from './stepControl';

interface Props {
  readonly onDrag: RowDrag;
  /** What the row is called. */
  readonly label: string;
}

/** The grip by which a row is dragged, or moved step by step without a finger. */
export function DragHandler({ onDrag, label }: Props) {
  const { colors } = useThemeContext();
  const grip = useRef<View>(null);
  // Set by `step` and cleared by the effect once the place text has changed, so that a move by
  // finger isn't handed to followView.
  const isStepping = useRef(false);
  const text = (key: 'sortable_list_move' | 'sortable_list_place', ...values: (string | number)[]) =>
    SharedStrings.formatString(SharedStrings.text(key), ...values);
  const place = text('sortable_list_place', onDrag.place, onDrag.count);
  useEffect(() => {
    if (isStepping.current && grip.current) followView(grip.current, place);
    isStepping.current = false;
  }, [place]);
  const step = (places: number) => {
    isStepping.current = true;
    onDrag.onStep(places);
  };

  const drag = useRef(onDrag);
  // Has no dependency list, so it runs after every render. The responder is created only once and
  // would otherwise keep calling the first render's callbacks, with their old index and data.
  useLayoutEffect(() => {
    drag.current = onDrag;
  });
  // Recreating the responder during a drag would lose the gesture.
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // Refuses to give up the gesture in the middle of a drag when another view asks for it, such
      // as the scrolling list around the row.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => drag.current.onStartDrag(),
      onPanResponderMove: (_event, gesture) => drag.current.onDrag(gesture),
      onPanResponderRelease: () => drag.current.onEndDrag(),
      // A gesture that is taken away all the same ends like a release, so no row stays held.
      onPanResponderTerminate: () => drag.current.onEndDrag(),
    }),
  );
  return (
    <View
      ref={grip}
      aria-label={text('sortable_list_move', label)}
      aria-valuetext={place}
      {...stepControl({ ...onDrag, onStep: step })}
      {...responder.panHandlers}
      style={[styles.grip, browserGrip]}
    >
      <Icon name="drag" size={28} color={colors.textSecondary} />
    </View>
  );
}

/** Browsers would scroll the page or select text instead. */
const browserGrip = { touchAction: 'none', userSelect: 'none', cursor: 'grab' } as object;

const styles = StyleSheet.create({
  grip: { width: 50, height: 48, alignItems: 'center', justifyContent: 'center' },
});
