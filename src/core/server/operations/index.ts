// Every call of the app to its server. The local server answers from this table too, so the files of this
// folder import nothing but valibot and each other.
import type * as v from 'valibot';
import { accountOperations } from './accounts';
import { conditionOperations } from './conditions';
import { guideOperations } from './guide';
import { medicationOperations } from './medications';
import { notificationOperations } from './notifications';
import type { Checked, DeepReadonly } from './operation';
import { imageOperations } from './profile';
import { questionnaireOperations } from './questionnaires';
import { recordOperations } from './records';
import { reportOperations } from './reports';
import { searchOperations } from './search';
import { sectionFieldOperations } from './sectionFields';

export const operations = {
  ...accountOperations,
  ...conditionOperations,
  ...guideOperations,
  ...imageOperations,
  ...medicationOperations,
  ...notificationOperations,
  ...questionnaireOperations,
  ...recordOperations,
  ...reportOperations,
  ...searchOperations,
  ...sectionFieldOperations,
};

type Operations = typeof operations;
export type OperationName = keyof Operations;

/** What the app sends. */
export type RequestOf<Name extends OperationName> = DeepReadonly<v.InferInput<Operations[Name]['request']>>;
/** The same, once the server has checked it. */
export type CheckedRequestOf<Name extends OperationName> = Checked<Operations[Name]['request']>;
export type AnswerOf<Name extends OperationName> = Checked<Operations[Name]['answer']>;
