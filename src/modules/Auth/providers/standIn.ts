import { useSyncExternalStore } from 'react';
import { standInCredential } from '@/core/server/standInCredential';
import type { ProviderIdentity } from '@/platform/ProviderIdentity';
import { ObservableList } from '@/shared/components';

export interface StandInQuestion {
  readonly providerName: string;
  readonly answer: (identity: ProviderIdentity | null) => void;
}

const questions = new ObservableList<StandInQuestion>();

export function useStandInQuestion(): StandInQuestion | undefined {
  return useSyncExternalStore(questions.subscribe, questions.first);
}

/** Opens the dialog that stands in for a provider while the app is tried with the local server. */
export function askStandIn(providerName: string): Promise<ProviderIdentity | null> {
  return new Promise((resolve) => {
    const question: StandInQuestion = {
      providerName,
      answer(identity) {
        questions.remove(question);
        resolve(identity);
      },
    };
    questions.add(question);
  });
}

/** The name serves as the id, so that the same person can be typed on a second device. */
export function standInIdentity(name: string, email?: string): ProviderIdentity {
  return { name, email, credential: standInCredential({ id: name.toLowerCase(), name, email }) };
}
