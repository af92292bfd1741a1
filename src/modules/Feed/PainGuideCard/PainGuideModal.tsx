/*
 * Presents the introduction to the guide with three ways out: close, later and explore. It holds
 * no state of its own; the parent decides through visible and gets every press back. Closing and
 * postponing are handled here and differ only in the action they track, while exploring is left to
 * the parent, which knows the connection.
 */
import { StyleSheet, View } from 'react-native';
import { trackPainGuide } from '@/core/reporting/tracking';
import { useAppDispatch } from '@/core/store/hooks';
import { IntroductionPanel } from '@/modules/PainGuide/IntroductionPanel';
import { PainGuideIcon } from '@/modules/PainGuide/PainGuideIcon';
import { baseColors, Button, HeaderIcon, Text } from '@/shared/components';
import { painGuideIntroduced } from '../actions';
import { Feed } from '../texts';

interface Props {
  readonly visible: boolean;
  readonly setPopupShow: (isShown: boolean) => void;
  readonly onExploreNowPressed: () => void;
}

/** Tells what the guide is. */
export function PainGuideModal({ visible, setPopupShow, onExploreNowPressed }: Props) {
  const dispatch = useAppDispatch();
  // Builds a press handler, so leave('introduction_closed') during rendering does nothing yet. The
  // handler has to undo both reasons for showing the modal: the parent's local flag, set by the
  // help icon, and the store's mark for a newcomer. With only the first undone, the introduction
  // would still count as new.
  const leave = (action: string) => () => {
    setPopupShow(false);
    trackPainGuide(action);
    dispatch(painGuideIntroduced());
  };
  const title = Feed.text('pain_guide_card_introduction_title');
  return (
    <IntroductionPanel visible={visible} label={title} maxWidth={400}>
      <View style={styles.close}>
        <HeaderIcon gray icon="close" onPress={leave('introduction_closed')} />
      </View>
      <View style={styles.picture}>
        <PainGuideIcon width={64} color={baseColors.blue} />
      </View>
      <Text large bold center role="heading">
        {title}
      </Text>
      <Text center>{Feed.text('pain_guide_card_introduction_message')}</Text>
      <Button
        primary
        text={Feed.text('pain_guide_card_introduction_open_button')}
        onPress={onExploreNowPressed}
        style={styles.button}
      />
      <Button
        outlined
        text={Feed.text('pain_guide_card_introduction_later_button')}
        onPress={leave('introduction_dismissed')}
        style={styles.button}
      />
    </IntroductionPanel>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', top: 4, right: 4 },
  picture: {
    width: 120,
    height: 120,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 60,
    backgroundColor: baseColors.nativeTouchFeedbackAndroid,
  },
  button: { minHeight: 44 },
});
