import { flag, nullable, number, numeric, object, orElse, text, type Shapes } from '@/core/persistence/shape';

export const syncShapes: Shapes = {
  last_updated: orElse(numeric, 0),
  owner_id: numeric,
  fail_count: orElse(number, 0),
  synced_first_time: flag,
  creations_in_doubt: flag,
  type: nullable(text),
};

export const upgradeShape = object({ appVersion: orElse(number, 0) });
