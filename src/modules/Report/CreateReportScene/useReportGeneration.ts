import { useRef, useState } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { showErrorDialog, Toast } from '@/shared/components';
import { generateReport } from '../actions';
import { Report } from '../texts';

/** Lets the overlay fade first. */
const LEAVE_DELAY = 500;

/** Sends the request; once it is accepted, tells so and leads home. */
export function useReportGeneration(navigation: ScreenProps['navigation']) {
  const dispatch = useAppDispatch();
  const [loading, setLoading] = useState(false);
  // Outlasts the overlay: a press before the screen has gone would ask for a second report.
  const isBusy = useRef(false);

  function leave() {
    isBusy.current = false;
    Toast.show({ text: Report.text('report_success_text') });
    // A link may have opened something else meanwhile, such as the finished report.
    if (navigation.isFocused()) rootNavigation.reset({ routes: [{ name: 'home' }] });
  }

  async function launchReportGeneration() {
    if (isBusy.current) return;
    isBusy.current = true;
    setLoading(true);
    try {
      await dispatch(generateReport());
      setTimeout(leave, LEAVE_DELAY);
    } catch (error) {
      isBusy.current = false;
      showErrorDialog(null, error);
    } finally {
      setLoading(false);
    }
  }
  return { loading, launchReportGeneration };
}
