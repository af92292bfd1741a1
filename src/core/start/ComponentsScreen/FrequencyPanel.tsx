/*
 * Shows the shared frequency selector as it comes, without props.
 */
import { FrequencySelector } from '../../../shared/components/FrequencySelector';

export function FrequencyPanel() {
  return <FrequencySelector />;
}
