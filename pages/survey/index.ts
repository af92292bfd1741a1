// The survey page. The app hands it a layout, and it answers with each changed answer and with the result.
import 'survey-core/survey-core.fontless.min.css';
import './style.css';
import { renderSurvey, unmountComponentAtNode } from 'survey-js-ui';
import type { SurveyPage, SurveyPageMessage } from '@/modules/Questionnaires/SurveyPage/contract';
import { buildSurvey } from './buildSurvey';
import { watchAnswers } from './watchAnswers';

/**
 * These three elements are created once and reused: a later style or survey replaces their
 * content.
 */
const ownStyle = document.head.appendChild(document.createElement('style'));
const notice = document.body.appendChild(document.createElement('p'));
const form = document.body.appendChild(document.createElement('div'));
notice.id = 'notice';
form.id = 'form';

function post(message: SurveyPageMessage): void {
  // Without the app's web view around the page this is undefined, and the message is dropped.
  const { ReactNativeWebView } = window as { ReactNativeWebView?: { postMessage(text: string): void } };
  ReactNativeWebView?.postMessage(JSON.stringify(message));
}

const page: SurveyPage = {
  loadStyle(css) {
    ownStyle.textContent = css;
  },

  loadSurvey(layout, record) {
    // Takes down the form of an earlier call before the same element is filled again.
    unmountComponentAtNode(form);
    document.documentElement.lang = record.language;
    notice.textContent = record.completed_by;
    try {
      const survey = buildSurvey(layout, record);
      renderSurvey(survey, form);
      // Comes after buildSurvey has filled in the stored answers, so that filling them doesn't
      // count as a change.
      watchAnswers(survey, post);
      survey.onComplete.add(() => post({ result: survey.data }));
    } catch {
      post({ failed: true });
    }
  },
};

// A module's names aren't global, so the methods are put on the window to be callable from
// outside.
Object.assign(window, page);
