import { StyleSheet, View } from 'react-native';
import { Spinner } from './Spinner';

/** Lies over a web view while its page loads. */
export function WebViewLoadingView() {
  return (
    <View style={styles.cover}>
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
