export {
  formatMoment,
  isAllDay,
  localeMoment,
  shouldShowDailyReflection,
  timezoneMoment,
  updateTimeZone,
} from './moments';
export { getDateAndMonthFormat, getDateFormat, getTimeFormat } from './patterns';
