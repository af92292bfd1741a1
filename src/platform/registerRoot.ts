import 'expo';
import { type ComponentType, createElement } from 'react';
import { AppRegistry, experimental_LayoutConformance as LayoutConformance } from 'react-native';

export function registerRoot(name: string, component: ComponentType): void {
  // Lays out as a browser does. React Native otherwise keeps old faults, by which a pressable in a column without a
  // height takes all the room that is left.
  const Root = () => createElement(LayoutConformance, { mode: 'strict', children: createElement(component) });
  AppRegistry.registerComponent(name, () => Root);
}
