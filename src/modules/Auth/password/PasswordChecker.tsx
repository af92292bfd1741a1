/*
 * Rates the password typed so far, reports whether it may be used, and draws a coloured bar with
 * hints. `useStrength` turns the `password` prop into a score from 0 to 4 with an optional
 * warning, and both the report to the parent and the display derive from these. The report comes
 * from an effect and doesn't depend on `visible`, which only folds the display.
 */
import { useEffect, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatString } from '@/core/catalogs/StringCatalog';
import { baseColors, Collapsible, Icon, LiveRegion, Text, useThemeContext } from '@/shared/components';
import { Auth } from '../texts';
import { type Estimator, isAcceptable, isLongEnough, loadEstimator, type Strength } from './strength';

interface Props {
  readonly password: string;
  /** Told while the meter is hidden too: a password manager fills the field without giving it the focus. */
  readonly onPasswordAcceptable: (isAcceptable: boolean) => void;
  /**
   * Left out, it counts as false and the meter is collapsed.
   */
  readonly visible?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

const marks = {
  bad: { type: 'FontAwesome', name: 'warning', color: baseColors.redDanger },
  fair: { type: 'MaterialIcons', name: 'remove-circle', color: baseColors.orange },
  good: { type: 'MaterialIcons', name: 'check-circle', color: baseColors.lightGreen },
};

/**
 * Keyed by score. There is no entry for 0, so that score must be ruled out before a level is
 * looked up.
 */
const levels = {
  1: { color: '#ef4836', mark: marks.bad },
  2: { color: '#f6b44d', mark: marks.fair },
  3: { color: '#2b90ef', mark: marks.good },
  4: { color: '#25c281', mark: marks.good },
};

/** Until the word lists are there, a password counts as empty. A failed load is tried again at the next key. */
function useStrength(password: string): Strength {
  const [estimate, setEstimate] = useState<Estimator>();
  useEffect(() => {
    if (estimate) return;
    // The estimator is itself a function, and React would call a bare function given to
    // `setEstimate` as an updater; hence the wrapper that returns it. Each key typed before the
    // load ends calls `loadEstimator` again.
    loadEstimator().then(
      (loaded) => setEstimate(() => loaded),
      (error: unknown) => console.warn('The password lists could not be loaded', String(error)),
    );
  }, [estimate, password]);
  return useMemo(() => estimate?.(password) ?? { score: 0 }, [estimate, password]);
}

/** The strength meter under the field of a new password. */
export function PasswordChecker({ password, onPasswordAcceptable, visible, style }: Props) {
  const { colors } = useThemeContext();
  const strength = useStrength(password);
  const acceptable = isAcceptable(password, strength);
  // Runs after the first render and again when the verdict or the callback changes, so a parent
  // that passes a new function at each render is told each time. At score 0 the report is false.
  useEffect(() => onPasswordAcceptable(acceptable), [onPasswordAcceptable, acceptable]);

  // With "x7#Kq2!", seven characters and score 2, two of the four segments take the colour of
  // level 2 and the length hint has the bad mark. At score 0 the bar and the strength line are
  // left out, but the length hint stays, as it needs no estimator.
  const { score } = strength;
  // When no text is found for the kind of warning, its line is left out.
  const warning = strength.warning && Auth.find(`password_checker_warning_${strength.warning}`);
  return (
    <View style={[styles.meter, style]}>
      <Collapsible collapsed={!visible}>
        {score !== 0 && (
          <View style={styles.bar}>
            {[1, 2, 3, 4].map((segment) => (
              <View
                key={segment}
                style={[
                  styles.segment,
                  { backgroundColor: segment <= score ? levels[score].color : colors.gray },
                ]}
              />
            ))}
          </View>
        )}
        <LiveRegion style={[styles.panel, { backgroundColor: colors.navItemActive }]}>
          {score !== 0 && (
            <Verdict
              mark={levels[score].mark}
              text={formatString(
                Auth.text('password_checker_strength_label'),
                Auth.text(`password_checker_score_${score}`),
              )}
            />
          )}
          {warning ? <Verdict mark={marks.bad} text={warning} /> : null}
          {/* The text doesn't say that the password is long enough by now. */}
          <View aria-hidden={isLongEnough(password)}>
            <Verdict
              mark={isLongEnough(password) ? marks.good : marks.bad}
              text={Auth.text('password_checker_at_least_8_chars')}
            />
          </View>
        </LiveRegion>
      </Collapsible>
    </View>
  );
}

function Verdict({
  mark,
  text,
}: {
  readonly mark: (typeof marks)[keyof typeof marks];
  readonly text: string;
}) {
  return (
    <View style={styles.row}>
      <Icon {...mark} size={14} style={styles.mark} />
      <Text medium textSecondary style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  meter: { alignSelf: 'stretch' },
  bar: { flexDirection: 'row', gap: 4, marginBottom: 8 },
  segment: { flex: 1, height: 4, borderRadius: 2 },
  panel: { gap: 4, padding: 10, marginBottom: 16, borderRadius: 4 },
  row: { flexDirection: 'row', gap: 8 },
  mark: { marginTop: 3 },
  text: { flex: 1, lineHeight: 20 },
});
