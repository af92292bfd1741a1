/*
 * Chooses the view below the header by the name of the current step, and ties its buttons to the
 * functions that lead on to the next step. The list and loading steps share the default case,
 * where the loading view stands in until the list is ready. The form, the sending and its two
 * outcomes replace that area altogether.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { QuestionnaireSection } from '../model';
import { makeQuestionnairesSet } from '../sections';
import { QuestionnaireWebView } from '../SurveyPage/QuestionnaireWebView';
import { QuestionnairesListView } from './QuestionnairesListView';
import {
  QuestionnairesFailure,
  QuestionnairesLoadingView,
  QuestionnaireSubmitInProgress,
  QuestionnaireSubmitSuccess,
} from './statusViews';
import type { Selection, Steps } from './useSteps';

interface Props {
  readonly isReady: boolean;
  readonly sections: readonly QuestionnaireSection[];
  readonly steps: Steps;
}

/** What the screen shows below its header. */
export function QuestionnairesContent({ isReady, sections, steps }: Props) {
  const { step } = steps;

  // Passes the whole due set as the walk, so that after each submission the next entry opens. With
  // nothing due, a press does nothing.
  function walkThroughDue() {
    const due = makeQuestionnairesSet(sections);
    if (due[0]) void steps.open(due[0], due);
  }

  switch (step.name) {
    case 'form':
      return <Form selection={step.selection} steps={steps} />;
    case 'sending':
      return <QuestionnaireSubmitInProgress />;
    case 'failed':
      // The failed step has kept the answers, so a retry sends the same ones although the form is
      // gone by now.
      return <QuestionnairesFailure onRetry={() => steps.submit(step.result)} />;
    case 'thanks':
      return <QuestionnaireSubmitSuccess onClose={steps.showFreshList} />;
    default:
      return (
        <View style={styles.area}>
          {isReady && step.name === 'list' ? (
            <QuestionnairesListView
              sections={sections}
              onQuestionnaireSelected={(entry) => steps.open(entry)}
              onEnterResponsesPress={walkThroughDue}
            />
          ) : (
            <QuestionnairesLoadingView />
          )}
        </View>
      );
  }
}

function Form({ selection, steps }: { readonly selection: Selection; readonly steps: Steps }) {
  // The web view must be mounted to load at all, so the loading view lies over it until it reports
  // back. In a walk, the sending and loading steps unmount this component between two forms, so
  // each one starts out covered.
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View style={styles.area}>
      <QuestionnaireWebView
        html={selection.html}
        entry={selection.entry}
        detail={selection.detail}
        onLoaded={() => setLoaded(true)}
        onSubmitResult={steps.submit}
        onFailed={steps.refuseLayout}
      />
      {!isLoaded && <QuestionnairesLoadingView />}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
