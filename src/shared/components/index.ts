// All that features may use of the kit. They import it from here and from nowhere else.
export { ApiImage } from './ApiImage';
export { BusyButton } from './buttons/BusyButton';
export { Button } from './buttons/Button';
export { ButtonSurface } from './buttons/ButtonSurface';
export { FloatingActionButton } from './buttons/FloatingActionButton';
export { FooterButton } from './buttons/FooterButton';
export { HeaderIcon, HeaderIcon as TouchableIcon } from './buttons/HeaderIcon';
export { LinkButton } from './buttons/LinkButton';
export { OutlinedButton } from './buttons/OutlinedButton';
export { TextButton } from './buttons/TextButton';
export { TextTooltip } from './buttons/TextTooltip';
export { TouchableNative } from './buttons/TouchableNative';
export { BRVIcon } from './Icon/BRVIcon';
export { loadIconFonts } from './Icon/families';
export { default as glyphMap } from './Icon/glyphMap.json';
export { Icon } from './Icon/Icon';
export { CheckBox } from './inputs/CheckBox';
export { DatePicker, type DatePickerHandle } from './inputs/DatePicker/DatePicker';
export { FloatingInput } from './inputs/FloatingInput/FloatingInput';
export type { FloatingInputHandle, FloatingInputProps } from './inputs/FloatingInput/props';
export {
  FrequencySelector,
  type FrequencySelectorHandle,
} from './inputs/FrequencySelector/FrequencySelector';
export { daysOfMonths, frequencies, weekDays } from './inputs/FrequencySelector/tables';
export { ListSectionItem } from './inputs/ListSectionItem';
export { ModalPicker, type ModalPickerHandle, type PickerItemId } from './inputs/ModalPicker/ModalPicker';
export { ModalPickerDefaultComponent } from './inputs/ModalPicker/ModalPickerDefaultComponent';
export { Select } from './inputs/Select';
export { SettingsRow } from './inputs/SettingsRow';
export { SquareCheckButton } from './inputs/SquareCheckButton';
export { SwitchSection } from './inputs/SwitchSection';
export { ThemedSwitch } from './inputs/ThemedSwitch';
export { Alert, type AlertButton } from './layers/Alert';
export { choiceKeys } from './layers/choiceKeys';
export { ListActionSheet } from './layers/ListActionSheet';
export { LoadingOverlay } from './layers/LoadingOverlay';
export { Menu, type MenuItem } from './layers/Menu';
export { MessageLayers } from './layers/MessageLayers';
export { ModalLayer } from './layers/ModalLayer';
export { ModalWrapper } from './layers/ModalWrapper';
export { ObservableList } from './layers/ObservableList';
export { showErrorDialog } from './layers/showErrorDialog';
export { pauseTouches, useTouchPause } from './layers/TouchShield';
export { Toast } from './layers/Toast';
export { toastWhenStored } from './layers/toastWhenStored';
export { CardItemWide } from './layout/CardItemWide/CardItemWide';
export {
  CARD_MARGIN,
  CARD_MIN_WIDTH,
  CARD_PADDING,
  getCardContainerWidth,
  getCardContentWidth,
} from './layout/CardItemWide/cardLayout';
export { Collapsible } from './layout/Collapsible';
export { Chevron } from './layout/Chevron';
export { Container } from './layout/Container';
export { Content, type ContentBody, type ContentHandle } from './layout/Content';
export { Footer } from './layout/Footer';
export { Header } from './layout/Header';
export { KeyboardNotifyingHOC } from './layout/KeyboardNotifyingHOC';
export { Section, type SectionProps } from './layout/SectionDrawer/Section';
export { SectionDrawer } from './layout/SectionDrawer/SectionDrawer';
export { SimpleCollapsible } from './layout/SimpleCollapsible';
export { Spacer } from './layout/Spacer';
export { TopTabBar } from './layout/TopTabBar';
export { useKeyboardOverlap } from './layout/useKeyboardOverlap';
export { useMovingValue } from './layout/useMovingValue';
export { VerticalForm } from './layout/VerticalForm';
export { Counter } from './status/Counter';
export { GuidingArrow } from './status/GuidingArrow';
export { LoadingScreen } from './status/LoadingScreen';
export { ProblemFoundContainer } from './status/ProblemFoundContainer';
export { SeverityCircle } from './status/SeverityCircle';
export { type SeverityMode, getSeverityColor } from './status/severityColors';
export { Spinner } from './status/Spinner';
export { SplashView } from './status/SplashView';
export { Star } from './status/Star';
export { WebViewLoadingView } from './status/WebViewLoadingView';
export { DateText } from './text/DateText';
export { HandwrittenText } from './text/HandwrittenText';
export { Text } from './text/Text';
export { capitalize, toSentenceCase } from './text/textCase';
export { errorColor } from './theme/errorColor';
export { baseColors, darkPalette, lightPalette, type ThemeColors } from './theme/palettes';
export { useThemeContext, type ThemeName, type ThemeState } from './theme/ThemeContext';
export { ThemeProvider } from './theme/ThemeProvider';
