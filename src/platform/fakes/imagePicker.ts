import type * as real from '../imagePicker';

export type { ImageSource } from '../imagePicker';

/** How the user's next pick ends. */
export const imagePicker: { outcome: real.PickOutcome } = { outcome: { status: 'cancelled' } };

export const pickSquareImage: typeof real.pickSquareImage = async () => imagePicker.outcome;
