export { ModalPicker, type ModalPickerHandle, type PickerItemId } from './ModalPicker';
export { ModalPickerDefaultComponent } from './ModalPickerDefaultComponent';
