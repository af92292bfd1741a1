import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import { useRedrawOnLanguageChange } from '@/core/catalogs/LanguageProvider';
import { type DateStyle, formatReading } from '@/core/dates';
import { clockReading } from '@/core/dates/clock';
import { Text, type TextProps } from './Text';

interface Props extends Omit<TextProps, 'children'> {
  readonly date: ConfigType;
  readonly dateFormat?: DateStyle | 'none';
  readonly timeFormat?: 'short' | 'none';
}

function readingOf(moment: Dayjs): number {
  return moment.isUTC() ? moment.valueOf() : clockReading(moment.valueOf());
}

/**
 * An instant as the user writes dates and times, on the device's clock or, from `formatMoment`, on its own. Nothing
 * for one that can't be read.
 */
export function DateText({ date, dateFormat = 'none', timeFormat = 'none', ...rest }: Props) {
  useRedrawOnLanguageChange();
  const moment = date ? dayjs(date) : null;
  return (
    <Text {...rest}>{moment?.isValid() ? formatReading(readingOf(moment), dateFormat, timeFormat) : ''}</Text>
  );
}
