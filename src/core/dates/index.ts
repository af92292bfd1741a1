export { formatTiming } from './formatTiming';
export {
  formatMoment,
  isAllDay,
  localeMoment,
  shouldShowDailyReflection,
  timezoneMoment,
  updateTimeZone,
} from './moments';
export { getOffset } from './offset';
export { getDateAndMonthFormat, getDateFormat, getTimeFormat, setFormats } from './patterns';
