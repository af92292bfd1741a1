export { formatMoment, isAllDay, localeMoment, shouldShowDailyReflection } from './moments';
export { getDateAndMonthFormat, getDateFormat, getTimeFormat } from './patterns';
