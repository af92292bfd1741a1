import { useRef, useState } from 'react';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { Alert, showErrorDialog, Toast } from '@/shared/components';
import { generateReport } from '../actions';
import { sendUnsentData } from '../sendUnsentData';
import { Report } from '../texts';

/** Lets the overlay fade first. */
const LEAVE_DELAY = 500;

/** A sync that keeps failing must not keep the user from a report on all the rest. */
function askToGoOn(onPress: () => void): void {
  Alert.alert(null, Report.text('create_report_unsent_text'), [
    { text: Report.text('create_report_unsent_cancel_button'), style: 'cancel' },
    { text: Report.text('create_report_unsent_generate_button'), onPress },
  ]);
}

/** Sends what is unsent and then the request; once it is accepted, tells so and leads home. */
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

  async function generate({ mayLackData }: { readonly mayLackData: boolean }) {
    if (isBusy.current) return;
    isBusy.current = true;
    setLoading(true);
    try {
      if (mayLackData || (await dispatch(sendUnsentData()))) {
        await dispatch(generateReport());
        setTimeout(leave, LEAVE_DELAY);
      } else {
        isBusy.current = false;
        askToGoOn(() => void generate({ mayLackData: true }));
      }
    } catch (error) {
      isBusy.current = false;
      showErrorDialog(null, error);
    } finally {
      setLoading(false);
    }
  }
  return { loading, launchReportGeneration: () => generate({ mayLackData: false }) };
}
