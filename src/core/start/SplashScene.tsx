/*
 * Sets up crash reporting, opens the app, tracks the user's properties and fetches an institution
 * member's questionnaires, then hands over through onInitialized without waiting for the fetch.
 */
import { useEffect, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { appOpen } from '../../modules/Intro/actions';
import { retrieveQuestionnaires } from '../../modules/Questionnaires/actions';
import { SplashView } from '../../shared/components/SplashView';
import { getAnalytics } from '../reporting/analytics';
import { trackUserProperties } from '../reporting/tracking';
import type { AppDispatch, RootState } from '../store/types';

interface Props {
  readonly onInitialized?: () => void;
}

/** Shows an empty frame while the steps run that need the restored state and come before any screen. */
export function SplashScene({ onInitialized }: Props) {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  // The effect runs again when onInitialized gets a new identity; the ref keeps the steps from
  // being repeated then.
  const done = useRef(false);

  useEffect(() => {
    if (done.current) return;
    done.current = true;
    // One snapshot is enough, so the scene isn't subscribed to later changes.
    const { settings, auth } = store.getState();
    getAnalytics().setCrashlyticsCollectionEnabled(settings.report_usage ?? true);
    dispatch(appOpen());
    trackUserProperties(Boolean(auth.user), Boolean(auth.user?.is_institution_member));
    if (auth.user?.is_institution_member) void dispatch(retrieveQuestionnaires());
    onInitialized?.();
  }, [dispatch, store, onInitialized]);

  return <SplashView />;
}
