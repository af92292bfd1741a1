import { Component, type PropsWithChildren } from 'react';
import { reportError } from '@/core/reporting/reportError';
import { getPersistedStore } from '@/core/store/getStore';
import { forgetLaunchLink } from '@/modules/Navigator/linking';
import { saveBegun } from '@/modules/Records/actions';
import { Button, Text, ThemeProvider } from '@/shared/components';
import { Notice } from './Notice';
import { Start } from './texts';

/** What a screen may stumble over and the user can do without. Never the diary. */
const dispensable = ['filter', 'feed', 'report', 'guide'] as const;
/** After running this long, in ms, a restart has helped: the next failure is a first one again. */
const recoveryTime = 5 * 60_000;

interface State {
  readonly hasFailed: boolean;
  readonly isRepeated: boolean;
  readonly restartedAt: number;
}

/** Restarts the screens and keeps the store, so that not even a change that waits to be written is lost. */
export class RootErrorBoundary extends Component<PropsWithChildren, State> {
  override state: State = { hasFailed: false, isRepeated: false, restartedAt: -Infinity };

  static getDerivedStateFromError(): Partial<State> {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    reportError('The screens failed', error);
    forgetLaunchLink();
    getPersistedStore()
      .then(({ store }) => store.dispatch(saveBegun()))
      .catch((failure: unknown) => console.warn('What was being written could not be saved', failure));
    this.setState(({ restartedAt }) => ({ isRepeated: Date.now() - restartedAt < recoveryTime }));
  }

  private restart = () => this.setState({ hasFailed: false, isRepeated: false, restartedAt: Date.now() });

  private reset = () =>
    getPersistedStore()
      .then(({ setAside }) => setAside(dispensable))
      .catch((error: unknown) => console.warn('Nothing could be set aside', error))
      .finally(this.restart);

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <ThemeProvider splash>
        <Notice title={Start.text('failure_title')} text={Start.text('failure_text')}>
          <Button primary text={Start.text('failure_restart_button')} onPress={this.restart} />
          {this.state.isRepeated && (
            <>
              <Text center>{Start.text('failure_reset_text')}</Text>
              <Button outlined text={Start.text('failure_reset_button')} onPress={() => void this.reset()} />
            </>
          )}
        </Notice>
      </ThemeProvider>
    );
  }
}
