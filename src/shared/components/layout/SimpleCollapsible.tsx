/*
 * Shows its children in a column and, while collapsed, just the first `itemsToShowCollapsed` of
 * them; the rest are unmounted and lose their state.
 */
import { Children, isValidElement, type PropsWithChildren } from 'react';
import { View } from 'react-native';

interface Props extends PropsWithChildren {
  readonly collapsed: boolean;
  /** The leading children that stay while collapsed. */
  readonly itemsToShowCollapsed?: number;
  /** The space above each child. */
  readonly itemMargin?: number;
  readonly id?: string;
}

export function SimpleCollapsible(props: Props) {
  const { collapsed, itemsToShowCollapsed = 0, itemMargin = 0, id, children } = props;
  // This drops null and boolean children, so they don't count: of `[null, a, b]` with 1 item to
  // show, `a` stays.
  const items = Children.toArray(children);
  return (
    <View nativeID={id}>
      {items.slice(0, collapsed ? itemsToShowCollapsed : undefined).map((item, index) => (
        <View key={isValidElement(item) ? item.key : index} style={{ marginTop: itemMargin }}>
          {item}
        </View>
      ))}
    </View>
  );
}
