import { getLang } from '@/core/catalogs/getLang';
import { dateLocale } from '@/core/dates/formatReading';
import { callInPage, getWebViewStyleInjection } from '@/core/pageScripts';
import type { ThemeColors } from '@/shared/components';
import { meaningColors } from '../meaningOfChange';
import { ChartTexts } from '../texts';
import type { ChartPage, ChartTextTable } from './contract';

/** The script that calls one of the chart page's functions. */
export function chartCall<Name extends keyof ChartPage>(
  name: Name,
  ...values: Parameters<ChartPage[Name]>
): string {
  return callInPage(name, ...values);
}

export function languageScript(): string {
  return chartCall('initTranslations', ChartTexts.all() as ChartTextTable, getLang(), dateLocale());
}

/** The page's style sheet reads these variables, so another theme needs no new drawing. */
export function themeScript(colors: ThemeColors): string {
  const { good, bad } = meaningColors(colors);
  return getWebViewStyleInjection(`:root {
    --background: ${colors.defaultBackground};
    --text: ${colors.textPrimary};
    --text-secondary: ${colors.textSecondary};
    --border: ${colors.cardBorder};
    --grid: ${colors.cardLightBorder};
    --day-header: ${colors.calendarDayHeader};
    --weekday-header: ${colors.calendarWeekdayHeader};
    --good: ${good};
    --bad: ${bad};
  }`);
}

/** What the page has posted: the height of a finished drawing, a pressed day, or neither. */
export function readChartMessage(text: string): { readonly height?: number; readonly day?: Date } {
  const finished = /^FINISHED\{"height":"(\d+)"\}$/.exec(text);
  if (finished) return { height: Number(finished[1]) };
  const pressed = /^calendar-(\d\d)-(\d\d?)-(\d{4})$/.exec(text);
  return pressed ? { day: new Date(Number(pressed[3]), Number(pressed[2]) - 1, Number(pressed[1])) } : {};
}
