/*
 * Renders a few shared controls below one another with fixed sample props, keeping no state and
 * passing no change handlers, so what a touch does is left to the controls themselves.
 */
import { View } from 'react-native';
import { Slider } from '@/modules/Records/Slider/Slider';
import { LinkButton, Spinner, TextTooltip, ThemedSwitch } from '@/shared/components';

export function ElementsPanel() {
  return (
    <>
      <Slider minimumValue={0} maximumValue={10} step={0.1} trackClickable accessibilityLabel="Slider" />
      <LinkButton to="/logout">Link button</LinkButton>
      <View style={{ height: 50 }}>
        <Spinner />
      </View>
      <View style={{ alignItems: 'flex-start' }}>
        <ThemedSwitch />
      </View>
      <TextTooltip touchableText="Touchable" secondaryText="Tooltiptext" />
    </>
  );
}
