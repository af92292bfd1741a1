import type { Model } from 'survey-core';
import type { ChangedAnswer } from '@/modules/Questionnaires/model';

/**
 * Tells of each changed answer. The first change tells all of them: what the app stores must be the whole form,
 * since it takes the place of the response that the form began with.
 */
export function watchAnswers(survey: Model, tell: (answer: ChangedAnswer) => void): void {
  const told = new Map<string, string | undefined>(Object.keys(survey.data).map((name) => [name, undefined]));

  survey.onValueChanged.add(() => {
    const answers = new Map<string, unknown>(Object.entries(survey.data));
    for (const name of new Set([...told.keys(), ...answers.keys()])) {
      const value = answers.get(name) ?? null;
      const text = JSON.stringify(value);
      if (told.get(name) !== text) tell({ name, value });
      told.set(name, text);
    }
  });
}
