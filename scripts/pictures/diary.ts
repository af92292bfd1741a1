import { getDefaultFields } from '../../src/modules/Fields/defaults';
import { exampleDiary } from '../../src/testing/exampleDiary';

/** The end of a month in which the example diary's pain eases. */
export const now = Date.UTC(2026, 6, 30, 18, 40);

const fields = getDefaultFields();
const location = fields.location.filter((item) => ['Back', 'Head', 'Neck'].includes(item?.name ?? ''));
const isAwake = (time: number) => new Date(time).getUTCHours() >= 7;

/** Someone with a bad back, who writes a few times a day. */
export const diary = exampleDiary({
  size: 380,
  fields: { ...fields, location },
  end: now,
  homeOffset: 0,
}).filter(({ recordTime }) => isAwake(recordTime));
