/*
 * Shows the buttons and text buttons one below the other, in their plain, coloured and disabled
 * variants, for comparison. The flags alone make the difference, and a shared style spaces the
 * samples. No press handler is passed, since only the looks matter here.
 */
import { StyleSheet } from 'react-native';
import { Button, TextButton } from '@/shared/components';

export function ButtonsPanel() {
  return (
    <>
      <Button text="Regular button" style={styles.sample} />
      <Button primary text="Primary button" style={styles.sample} />
      <Button outlined text="Outlined button" style={styles.sample} />
      <Button disabled text="Disabled button" style={styles.sample} />
      <Button outlined disabled text="Disabled outline button" style={styles.sample} />
      <TextButton text="Text button" style={styles.sample} />
      <TextButton gray text="Text button gray" style={styles.sample} />
      <TextButton lightGreen text="Text button green" style={styles.sample} />
      <TextButton disabled text="Text button disabled" style={styles.sample} />
    </>
  );
}

const styles = StyleSheet.create({ sample: { marginVertical: 5 } });
