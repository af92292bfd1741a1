import { useLayoutEffect, useRef, useState } from 'react';
import { PanResponder, type PanResponderGestureState, StyleSheet, View } from 'react-native';
import { Icon } from '../../Icon';
import { useThemeContext } from '../../theme';

/** Moves a row of a sortable list; the list gives each row its own. */
export interface RowDrag {
  readonly onStartDrag: () => void;
  readonly onDrag: (gesture: PanResponderGestureState) => void;
  readonly onEndDrag: () => void;
}

interface Props {
  readonly onDrag: RowDrag;
}

/** The grip by which a row is dragged. */
export function DragHandler({ onDrag }: Props) {
  const { colors } = useThemeContext();
  const drag = useRef(onDrag);
  useLayoutEffect(() => {
    drag.current = onDrag;
  });
  // Recreating the responder during a drag would lose the gesture.
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => drag.current.onStartDrag(),
      onPanResponderMove: (_event, gesture) => drag.current.onDrag(gesture),
      onPanResponderRelease: () => drag.current.onEndDrag(),
      onPanResponderTerminate: () => drag.current.onEndDrag(),
    }),
  );
  return (
    <View nativeID="drag-handle" {...responder.panHandlers} style={[styles.grip, browserGrip]}>
      <Icon name="drag" size={28} color={colors.textSecondary} />
    </View>
  );
}

/** Browsers would scroll the page or select text instead. */
const browserGrip = { touchAction: 'none', userSelect: 'none', cursor: 'grab' } as object;

const styles = StyleSheet.create({
  grip: { width: 50, height: 48, alignItems: 'center', justifyContent: 'center' },
});
