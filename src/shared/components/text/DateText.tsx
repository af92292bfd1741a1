import dayjs, { type ConfigType } from 'dayjs';
import { useEffect, useState } from 'react';
import { clockReading } from '@/core/dates/clock';
import { type DateStyle, SettingsModule } from '@/platform/settingsModule';
import { Text, type TextProps } from './Text';
import { useLanguageSetting } from './useLanguageSetting';

interface Props extends Omit<TextProps, 'children'> {
  readonly date: ConfigType;
  readonly dateFormat?: DateStyle | 'none';
  readonly timeFormat?: DateStyle | 'none';
}

/** An instant as the device writes dates and times; empty until the device has answered. */
export function DateText({ date, dateFormat = 'none', timeFormat = 'none', ...rest }: Props) {
  const language = useLanguageSetting();
  const reading = date == null || date === '' ? null : clockReading(dayjs(date).valueOf());
  const [text, setText] = useState('');
  if (reading === null && text) setText('');

  useEffect(() => {
    if (reading === null) return;
    let latest = true;
    SettingsModule.dateFormat(reading, dateFormat, timeFormat, language)
      .then((answer) => latest && setText(answer))
      .catch((error: unknown) => console.warn('A date keeps its former text', error));
    return () => {
      latest = false;
    };
  }, [reading, dateFormat, timeFormat, language]);
  return <Text {...rest}>{text}</Text>;
}
