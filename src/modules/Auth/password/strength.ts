import { ZxcvbnFactory } from '@zxcvbn-ts/core';
import { loadPasswordLists } from '@/platform/passwordLists';

export interface Strength {
  /** 0 only for an empty password. */
  readonly score: 0 | 1 | 2 | 3 | 4;
  /** The kind of weakness, such as "topTen"; only for a password that is too weak. */
  readonly warning?: string;
}

export type Estimator = (password: string) => Strength;

const FAIR = 2;
/** The work grows steeply with the length, and is done at every keystroke. */
const RATED_LENGTH = 64;

export const isLongEnough = (password: string) => password.length >= 8;

export function isAcceptable(password: string, { score }: Strength): boolean {
  return score >= FAIR && isLongEnough(password);
}

let factory: ZxcvbnFactory | undefined;

export async function loadEstimator(): Promise<Estimator> {
  const [common, english] = await loadPasswordLists();
  // Without translations a warning is told by its kind.
  const rater = (factory ??= new ZxcvbnFactory({
    graphs: common.adjacencyGraphs,
    dictionary: { ...common.dictionary, ...english.dictionary },
  }));
  return (password) => {
    if (password === '') return { score: 0 };
    const { score, feedback } = rater.check(password.slice(0, RATED_LENGTH));
    return score >= FAIR ? { score } : { score: 1, warning: feedback.warning ?? undefined };
  };
}
