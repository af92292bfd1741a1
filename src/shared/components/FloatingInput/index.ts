export { FloatingInput } from './FloatingInput';
export type { FloatingInputHandle, FloatingInputProps } from './props';
