/*
 * Hosts the survey page and carries messages both ways. Each load of the page raises a counter,
 * and the effects that depend on it run the theme script and then the survey script in the page.
 * What the page posts comes back through receive: a changed answer goes to the store, while a
 * result or a failure goes to the parent.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDeveloperBuild } from '@/core/config/getConfig';
import { useAppStore } from '@/core/store/hooks';
import { HtmlView } from '@/platform/HtmlView';
import type { HtmlViewHandle } from '@/platform/HtmlViewProps';
import { useKeyboardOverlap, useThemeContext } from '@/shared/components';
import { updateQuestionnaireProgress } from '../actions';
import {
  isCompleted,
  progressKey,
  progressOf,
  type QuestionnaireDetail,
  type QuestionnaireEntry,
  type QuestionnaireProgress,
} from '../model';
import { readSurveyMessage, surveyRecord, surveyScript } from './surveyScripts';
import { themeScript } from './themeScript';

interface Props {
  /** The survey page. */
  readonly html: string;
  readonly entry: QuestionnaireEntry;
  readonly detail: QuestionnaireDetail;
  readonly onLoaded: () => void;
  readonly onSubmitResult: (result: QuestionnaireProgress) => void;
  readonly onFailed: () => void;
}

/** One questionnaire's form. Every changed answer is stored at once. */
export function QuestionnaireWebView({ html, entry, detail, onLoaded, onSubmitResult, onFailed }: Props) {
  const store = useAppStore();
  const theme = useThemeContext();
  const page = useRef<HtmlViewHandle>(null);
  // A count and not a flag, because a page that loads again has lost its form and needs both
  // scripts once more. At 0 there is no page to run them in yet.
  const [loads, setLoads] = useState(0);
  const { overlap, ...area } = useKeyboardOverlap();
  const look = themeScript(theme);

  // Separate from the survey script, so that a new theme does not replace the form. Effects run in
  // the order they are written, so after a load the theme comes first.
  useEffect(() => {
    if (loads > 0) page.current?.run(look);
  }, [loads, look]);

  // The stored progress is left out of the dependencies on purpose of order: each answer changes
  // it, and running the script again would replace the form while it is being filled in.
  useEffect(() => {
    if (loads === 0) return;
    // Read now: Android can end the page at any time, and the new one goes on from the latest answer.
    const progress = progressOf(entry, store.getState().questionnaires.incompleteQuestionnaires);
    page.current?.run(surveyScript(detail, surveyRecord(entry, progress)));
  }, [loads, entry, detail, store]);

  function load() {
    setLoads((count) => count + 1);
    onLoaded();
  }

  function receive(text: string) {
    const message = readSurveyMessage(text);
    if (!message) return;
    // A failure is passed on even for a completed questionnaire, whose layout may be just as
    // impossible to show. Its answers and results are dropped after that, since it can only be
    // read.
    if ('failed' in message) onFailed();
    else if (isCompleted(entry)) return;
    else if ('result' in message) onSubmitResult(message.result);
    else store.dispatch(updateQuestionnaireProgress(progressKey(entry), message));
  }

  return (
    <View {...area} style={[styles.area, { paddingBottom: overlap }]}>
      <HtmlView
        ref={page}
        html={html}
        label={entry.name}
        debuggable={isDeveloperBuild()}
        onLoad={load}
        onMessage={receive}
      />
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
