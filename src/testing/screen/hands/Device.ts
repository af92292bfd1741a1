import type { Clock } from '../native/Clock';
import type { Props, ViewNode } from '../nodes';
import type { Screen } from '../Screen';

/** The system under the app, as far as a user's hands reach it. */
export interface Device {
  readonly screen: Screen;
  readonly clock: Clock;
  /** Tells the app what happened to a view. */
  send(node: ViewNode, type: string, event?: object): void;
  /** Sends an event of the system, such as "hardwareBackPress". */
  emit(event: string, details?: object): void;
  /** Sets what a view shows, without React. */
  change(node: ViewNode, props: Props): void;
}
