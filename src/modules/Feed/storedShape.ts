import { listOf, object, type Shape, text } from '@/core/persistence/shape';
import type { FeedCard } from './model';

const known = listOf(object({ type: text }, ['type']));

/** Screens look each card up by its type, so a missing one comes back as on a new installation. */
const cards: Shape = (value, onLoss, initial) => {
  const stored = known(value, onLoss);
  if (!Array.isArray(stored)) return stored;
  const missing = (initial as FeedCard[]).filter(
    ({ type }) => !stored.some((card: FeedCard) => card.type === type),
  );
  return missing.length > 0 ? [...stored, ...missing] : stored;
};

export const feedShape = object({ cards });
