export { DatePicker, type DatePickerHandle } from './DatePicker';
