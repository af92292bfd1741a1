/*
 * Carries the privacy settings and the signed-in user from the store to the crash reporter, the
 * tracking switches and the performance monitor, and draws nothing. One function applies them all,
 * first from the constructor and then after each update, so it has to bear being called
 * repeatedly.
 */
import { Component } from 'react';
import { connect } from 'react-redux';
import { getConfig } from '../config/getConfig';
import type { RootState } from '../store/types';
import { getAnalytics } from './analytics';
import { crashReporter } from './crashReporter';
import { performanceMonitor } from './performanceMonitor';
import { setTrackingEnabled } from './tracking';

interface Props {
  readonly report_usage: boolean;
  readonly report_crash: boolean;
  readonly user: RootState['auth']['user'];
}

function applyPrivacySettings({ report_usage, report_crash, user }: Props): void {
  // The user comes first, because starting sends what was held back.
  crashReporter.setUser(
    user?.user_id ? { id: String(user.user_id), name: 'someusername', email: 'someemail' } : null,
  );
  // Called even when crashes are refused: "off" is not among the enabled stages, so reports held
  // back until now are dropped instead of waiting on.
  crashReporter.start({
    apiKey: getConfig('BRV_BUGSNAG_API_KEY'),
    releaseStage: report_crash ? getConfig('BRV_BUGSNAG_STAGE') : 'off',
    enabledReleaseStages: ['dev', 'preprod', 'production'],
  });
  // In an automatic test run both switches stay off, whatever the settings say.
  const watched = !getAnalytics().isTestLab();
  setTrackingEnabled(watched && report_usage, watched && report_usage && report_crash);
  if (report_usage) performanceMonitor.start(getConfig('BRV_BUGSNAG_API_KEY'));
}

/** Applies the settings while it is created: the start-up steps, which run after that, already report. */
class Controller extends Component<Props> {
  constructor(props: Props) {
    super(props);
    applyPrivacySettings(props);
  }

  /**
   * `connect` compares the mapped props shallowly, so changes elsewhere in the store don't lead
   * here.
   */
  override componentDidUpdate() {
    applyPrivacySettings(this.props);
  }

  override render() {
    return null;
  }
}

/**
 * `??` replaces only an absent setting; a stored `false` stays a refusal.
 */
export const CrashUsageController = connect(({ settings, auth }: RootState): Props => ({
  report_usage: settings.report_usage ?? true,
  report_crash: settings.report_crash ?? true,
  user: auth.user,
}))(Controller);
