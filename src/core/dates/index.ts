export { type DateStyle, formatReading } from './formatReading';
export { formatMoment, isAllDay, localeMoment, shouldShowDailyReflection } from './moments';
