import { View, type ViewProps } from 'react-native';

/** A screen reader tells what appears or changes within it. */
export function LiveRegion(props: ViewProps) {
  // React Native makes no Android view of one that only lays out, and the region would be lost with it.
  return <View aria-live="polite" collapsable={false} {...props} />;
}
