import { flag, nullable, number, numeric, object, orElse, type Shapes, text } from '@/core/persistence/shape';

export const syncShapes: Shapes = {
  last_updated: orElse(numeric, 0),
  heard_until: orElse(numeric, 0),
  merged_until: orElse(numeric, 0),
  owner_id: numeric,
  fail_count: orElse(number, 0),
  synced_first_time: flag,
  creations_in_doubt: flag,
  type: nullable(text),
};

/** A lost number counts as this build's: steps that run a second time would overwrite the stamps of unsent edits. */
export const upgradeShape = object({ appVersion: number });
