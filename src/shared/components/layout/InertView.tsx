import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  readonly inert: boolean;
}

/** While it is inert, keys and screen readers don't get to what it holds. */
export function InertView({ inert, ...props }: Props) {
  // Only browsers know this one, which their Tab key heeds.
  const forKeys = { inert } as object;
  return <View aria-hidden={inert} {...forKeys} {...props} />;
}
