/*
 * Shows rows in a scrolling Content and reports each finished drag or step as one onRowMoved call
 * with the old and the new index. Every movable row gets its own RowDrag through renderRow.
 * Starting a drag creates a HeldRow, which hands distance and target back through onMove: the
 * distance goes into an animated value, the target into the `move` state, and SortableRow shifts
 * the rows by both. The heights that rows report on layout decide the target, so they must be
 * known before a drag starts.
 */
import { type ReactNode, type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import {
  Animated,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Content, type ContentHandle } from '../Content';
import { HeldRow } from './HeldRow';
import type { RowDrag } from './RowDrag';
import { type RowMove, SortableRow } from './SortableRow';

interface Props<Item> {
  readonly data: readonly Item[];
  /** The row drawn in the header gets no drag. */
  readonly renderRow: (item: Item, drag?: RowDrag) => ReactNode;
  readonly renderHeader?: () => ReactNode;
  readonly renderFooter?: () => ReactNode;
  readonly onRowMoved: (move: RowMove) => void;
  /** The item that stays under the header, whatever the order. */
  readonly renderInHeaderId?: number;
  readonly hasFloatingButton?: boolean;
  readonly listRef?: RefObject<ContentHandle | null>;
  readonly onScroll?: ScrollViewProps['onScroll'];
  readonly style?: StyleProp<ViewStyle>;
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
}

/** A list whose rows the user drags into order. The order itself is the caller's. */
export function SortableList<Item extends { readonly id: number | string }>(props: Props<Item>) {
  const { data, renderRow, onRowMoved, renderInHeaderId } = props;
  const frame = useRef<View>(null);
  const ownRef = useRef<ContentHandle>(null);
  const list = props.listRef ?? ownRef;
  // A plain Map that lives as long as the component. Rows write their heights into it on layout,
  // which causes no render.
  const [heights] = useState(() => new Map<number | string, number>());
  const [distance] = useState(() => new Animated.Value(0));
  const [move, setMove] = useState<RowMove | null>(null);
  const held = useRef<HeldRow | null>(null);

  const letGo = useCallback(() => {
    held.current?.letGo();
    held.current = null;
    setMove(null);
  }, []);
  // Cancel the drag when rows come, go or change places: its positions are no longer valid.
  const order = data.map(({ id }) => id).join();
  // The effect only returns letGo as its cleanup. This runs when the order changes and on unmount,
  // where it also stops the held row's interval.
  useEffect(() => letGo, [order, letGo]);

  const rows = useMemo(() => {
    // Indexes in `data` of the rows that can move. With four items and the first in the header
    // this is [1, 2, 3], so the row at index 2 has place 2 of 3.
    const movable = data.flatMap(({ id }, index) => (id === renderInHeaderId ? [] : index));
    const dragOf = (from: number): RowDrag => ({
      place: movable.indexOf(from) + 1,
      count: movable.length,
      onStep: (places) => {
        const last = movable.length - 1;
        // Clamping also handles the infinite steps of the Home and End keys: from index 2 in [1,
        // 2, 3], Infinity becomes position 2, which is index 3.
        const to = movable[Math.max(0, Math.min(last, movable.indexOf(from) + places))]!;
        if (to !== from) onRowMoved({ from, to });
      },
      onStartDrag: () => {
        const body = list.current?.componentRef;
        // A row already held isn't replaced, as its interval would then run on with nothing left
        // to stop it.
        if (!body || !frame.current || held.current) return;
        distance.setValue(0);
        setMove({ from, to: from });
        // The header's item gets height 0, which dropIndex doesn't accept as a target.
        held.current = new HeldRow({
          from,
          heights: data.map(({ id }) => (id === renderInHeaderId ? 0 : (heights.get(id) ?? 0))),
          body,
          frame: frame.current,
          onMove: (travelled, to) => {
            distance.setValue(travelled);
            // Returning the same object while the target is unchanged spares a render on each
            // touch move.
            setMove((shown) => (shown?.to === to ? shown : { from, to }));
          },
        });
      },
      onDrag: (gesture) => held.current?.move(gesture),
      onEndDrag: () => {
        // Must be read before letGo clears `held`. After a cancelled drag it falls back to `from`,
        // and nothing is reported.
        const to = held.current?.to ?? from;
        letGo();
        if (to !== from) onRowMoved({ from, to });
      },
    });
    // The null for the header's item keeps the indexes of `rows` equal to those of `data`.
    return data.map((item, index) => (item.id === renderInHeaderId ? null : renderRow(item, dragOf(index))));
  }, [data, renderRow, onRowMoved, renderInHeaderId, list, heights, distance, letGo]);

  const inHeader = data.find(({ id }) => id === renderInHeaderId);
  const heldHeight = (move && heights.get(data[move.from]?.id ?? -1)) ?? 0;
  return (
    <View ref={frame} style={[styles.fill, props.style]}>
      <Content
        ref={list}
        onScroll={(event) => {
          held.current?.follow();
          props.onScroll?.(event);
        }}
        contentContainerStyle={[props.hasFloatingButton && styles.aboveButton, props.contentContainerStyle]}
      >
        {props.renderHeader?.()}
        {inHeader && renderRow(inHeader)}
        {rows.map(
          (row, index) =>
            row && (
              <SortableRow
                key={data[index]?.id}
                index={index}
                move={move}
                heldHeight={heldHeight}
                distance={distance}
                onHeight={(height) => heights.set(data[index]!.id, height)}
              >
                {row}
              </SortableRow>
            ),
        )}
        {props.renderFooter?.()}
      </Content>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  aboveButton: { paddingBottom: 80 },
});
