/*
 * Shows whole-screen components, loading, failed and problem found, inside bordered frames within
 * one panel.
 */
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import {
  Button,
  LoadingScreen,
  ProblemFoundContainer,
  useThemeContext,
  WebViewLoadingView,
} from '@/shared/components';

export function ScreensPanel() {
  const { colors } = useThemeContext();
  // Kept as an array because the border colour comes from the theme. React Native flattens nested
  // style arrays and lets later entries win, so [frame, styles.high] is 480 high instead of 260.
  const frame = [styles.frame, { borderColor: colors.cardBorder }];
  return (
    <View style={styles.column}>
      <View style={frame}>
        <LoadingScreen title={phrase('Reports')} text={phrase('Loading...')} />
      </View>
      <View style={frame}>
        <LoadingScreen title={phrase('Reports')} error={{ email: phrase("Can't be empty") }} />
      </View>
      <View style={[frame, styles.high]}>
        <ProblemFoundContainer showBackButton header={phrase('Settings')} text={phrase('mail_app_error')}>
          <Button text={phrase('contact_support')} />
        </ProblemFoundContainer>
      </View>
      <View style={frame}>
        <WebViewLoadingView />
      </View>
    </View>
  );
}

/**
 * The fixed height stands in for a window, and the hidden overflow clips whatever is taller.
 */
const styles = StyleSheet.create({
  column: { gap: 20 },
  frame: { height: 260, borderWidth: 1, overflow: 'hidden' },
  high: { height: 480 },
});
