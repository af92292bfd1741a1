import type { PropsWithChildren } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useMovingValue } from '../useMovingValue';

/** Places in the list, from 0 on. */
export interface RowMove {
  readonly from: number;
  readonly to: number;
}

interface Props extends PropsWithChildren {
  readonly index: number;
  /** The drag under way, if any: this row's own, or one that this row makes way for. */
  readonly move: RowMove | null;
  readonly heldHeight: number;
  readonly distance: Animated.Value;
  readonly onHeight: (height: number) => void;
}

function stepAside(index: number, move: RowMove | null): number {
  if (!move) return 0;
  if (move.from < index && index <= move.to) return -1;
  if (move.to <= index && index < move.from) return 1;
  return 0;
}

export function SortableRow({ index, move, heldHeight, distance, onHeight, children }: Props) {
  const aside = useMovingValue(stepAside(index, move) * heldHeight, 150);
  const isHeld = move?.from === index;
  return (
    <Animated.View
      onLayout={(event) => onHeight(event.nativeEvent.layout.height)}
      // Without a drag the rows stand where they belong, at once.
      style={[
        move && { transform: [{ translateY: isHeld ? distance : aside }, { scale: isHeld ? 1.03 : 1 }] },
        isHeld && styles.held,
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ held: { zIndex: 1 } });
