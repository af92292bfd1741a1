export { FrequencySelector, type FrequencySelectorHandle } from './FrequencySelector';
export { daysOfMonths, frequencies, weekDays } from './tables';
