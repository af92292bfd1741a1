/*
 * Runs the start-up steps once after the first render and then reports that they are done, showing
 * the splash view meanwhile.
 */
import { useEffect, useRef } from 'react';
import { getAnalytics } from '@/core/reporting/analytics';
import { trackUserProperties } from '@/core/reporting/tracking';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import { configureProviders } from '@/modules/Auth/providers/providers';
import { refreshQuestionnaires } from '@/modules/Questionnaires/actions';
import { SplashView } from '@/shared/components';

interface Props {
  readonly onInitialized?: () => void;
}

/** Shows an empty frame while the steps run that need the restored state and come before any screen. */
export function SplashScene({ onInitialized }: Props) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const done = useRef(false);

  useEffect(() => {
    // A new onInitialized callback would run the effect again; the ref keeps the steps to once per
    // mount.
    if (done.current) return;
    done.current = true;
    // Read directly from the store, so later changes neither re-render the scene nor repeat the
    // steps.
    const { settings, auth } = store.getState();
    // A setting that is null or undefined counts as consent; only an explicit false turns
    // collection off.
    getAnalytics().setCrashlyticsCollectionEnabled(settings.report_usage ?? true);
    configureProviders();
    trackUserProperties(Boolean(auth.user), Boolean(auth.user?.is_institution_member));
    if (auth.user?.is_institution_member) dispatch(refreshQuestionnaires());
    // Comes last, but doesn't wait for the questionnaires, whose refresh is merely started.
    onInitialized?.();
  }, [dispatch, store, onInitialized]);

  return <SplashView />;
}
