/*
 * Shows the shared text component in its plain form and in six size and header variants, for
 * comparison.
 */
import { Text } from '@/shared/components';

export function TextsPanel() {
  return (
    <>
      <Text>Regular Text</Text>
      <Text small>Small Text</Text>
      <Text medium>Medium Text</Text>
      <Text large>Large Text</Text>
      <Text headerSmall>Header small Text</Text>
      <Text headerMedium>Header medium Text</Text>
      <Text headerLarge>Header large Text</Text>
    </>
  );
}
