import { useEffect, useRef, useState } from 'react';
import { trackQuestionnaireStart, trackQuestionnaireSubmit } from '@/core/reporting/tracking';
import { currentSession } from '@/core/server/session';
import { Api } from '@/core/server/texts';
import { useAppDispatch } from '@/core/store/hooks';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { loadPage } from '@/platform/loadPage';
import { withTimeout } from '@/platform/withTimeout';
import { showErrorDialog, Toast } from '@/shared/components';
import {
  awaitSubmission,
  getQuestionnaire,
  refreshQuestionnaires,
  retrieveQuestionnaires,
  submitQuestionnaire,
} from '../actions';
import type { QuestionnaireDetail, QuestionnaireEntry, QuestionnaireProgress } from '../model';
import { Questionnaires } from '../texts';

/** The open questionnaire. It keeps the entry and the walk that it began with, whatever the list becomes. */
export interface Selection {
  readonly entry: QuestionnaireEntry;
  /** The entries that open one after another, this one among them. */
  readonly walk: readonly QuestionnaireEntry[];
  readonly detail: QuestionnaireDetail;
  readonly html: string;
  readonly startTime: number;
}

type Step =
  | { readonly name: 'list' | 'loading' | 'thanks'; readonly selection?: never }
  | { readonly name: 'form'; readonly selection: Selection }
  | {
      readonly name: 'sending' | 'failed';
      readonly selection: Selection;
      readonly result: QuestionnaireProgress;
    };

function loadSurveyPage(): Promise<string> {
  return loadPage('survey').catch((cause: unknown) => {
    throw new Error(Api.text('error_in_data_connection'), { cause });
  });
}

/** The way from the list through one or more questionnaires and back. */
export function useSteps() {
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<Step>({ name: 'list' });
  const current = useRef<Step>(step);
  useEffect(() => () => void (current.current = { name: 'list' }), []);

  /** Shows a step. The result tells whether the user is still there, for work that ends later. */
  function goTo(next: Step): () => boolean {
    current.current = next;
    setStep(next);
    return () => current.current === next;
  }

  function close() {
    goTo({ name: 'list' });
    dispatch(refreshQuestionnaires());
  }

  function refuseLayout() {
    Toast.show({ text: Questionnaires.text('questionnaire_layout_error_text') });
    close();
  }

  async function open(entry: QuestionnaireEntry, walk: readonly QuestionnaireEntry[] = [entry]) {
    const isWanted = goTo({ name: 'loading' });
    try {
      // Closed while it was being sent and opened again: it must not be filled in a second time.
      if (await dispatch(awaitSubmission(entry))) return isWanted() ? await showFreshList() : undefined;
      const [detail, html] = await Promise.all([dispatch(getQuestionnaire(entry)), loadSurveyPage()]);
      if (!isWanted()) return;
      if (!detail.layout_code) return refuseLayout();
      trackQuestionnaireStart(entry.questionnaire.institution_id, entry.questionnaire.questionnaire_nid);
      goTo({ name: 'form', selection: { entry, walk, detail, html, startTime: Date.now() } });
    } catch (failure) {
      if (!isWanted()) return;
      showErrorDialog(null, failure);
      close();
    }
  }

  async function submit(result: QuestionnaireProgress) {
    const { name, selection } = current.current;
    if (!selection || name === 'sending') return;
    const { entry, walk, startTime } = selection;
    const session = dispatch(currentSession());
    const isWatched = goTo({ name: 'sending', selection, result });
    trackQuestionnaireSubmit(entry.questionnaire.institution_id, entry.questionnaire.questionnaire_nid);
    try {
      await dispatch(submitQuestionnaire(entry, result, Date.now() - startTime));
    } catch (failure) {
      if (session.isCurrent()) showErrorDialog(null, failure);
      if (isWatched()) goTo({ name: 'failed', selection, result });
      return;
    }
    dispatch(refreshQuestionnaires());
    if (!isWatched()) return;
    const next = walk[walk.indexOf(entry) + 1];
    if (next) await open(next, walk);
    else goTo({ name: 'thanks' });
  }

  /** Returns to the list only once it no longer shows as due what has been sent. */
  async function showFreshList() {
    const isWanted = goTo({ name: 'loading' });
    await Promise.allSettled([withTimeout(WAIT_LIMIT, () => dispatch(retrieveQuestionnaires()))]);
    if (isWanted()) goTo({ name: 'list' });
  }

  return { step, open, submit, close, refuseLayout, showFreshList };
}

export type Steps = ReturnType<typeof useSteps>;
