import dayjs, { type ConfigType } from 'dayjs';
import { useRedrawOnLanguageChange } from '@/core/catalogs/LanguageProvider';
import { type DateStyle, formatReading } from '@/core/dates';
import { clockReading } from '@/core/dates/clock';
import { Text, type TextProps } from './Text';

interface Props extends Omit<TextProps, 'children'> {
  readonly date: ConfigType;
  readonly dateFormat?: DateStyle | 'none';
  readonly timeFormat?: 'short' | 'none';
}

/** An instant as the user writes dates and times; nothing for one that can't be read. */
export function DateText({ date, dateFormat = 'none', timeFormat = 'none', ...rest }: Props) {
  useRedrawOnLanguageChange();
  const instant = date ? dayjs(date) : null;
  return (
    <Text {...rest}>
      {instant?.isValid() ? formatReading(clockReading(instant.valueOf()), dateFormat, timeFormat) : ''}
    </Text>
  );
}
