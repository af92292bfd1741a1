import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatString } from '@/core/catalogs/StringCatalog';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { RouteParams, ScreenName } from '@/core/navigation/screens';
import { Text } from '../text/Text';
import { toSentenceCase } from '../text/textCase';
import { useThemeContext } from '../theme';
import { Button } from './Button';

interface Props {
  /** The sentence, with "{0}" where the link goes. */
  readonly secondaryText: string;
  readonly touchableText: string;
  readonly onPress?: () => void;
  /** Opens this screen instead of calling `onPress`. */
  readonly screen?: ScreenName;
  readonly params?: RouteParams[ScreenName];
  readonly tag?: string;
  readonly small?: boolean;
  readonly white?: boolean;
  /** It stands on the window's grey, not on a card. */
  readonly onWindow?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** A sentence with a link in it. A press anywhere on the sentence follows the link. */
export function TextTooltip(props: Props) {
  const { secondaryText, touchableText, onPress, screen, params, tag, small, white, style } = props;
  const { colors } = useThemeContext();
  const blue = props.onWindow ? colors.textLinkOnWindow : colors.textLink;
  const link = (
    <Text
      key="link"
      small={small}
      medium={!small}
      style={[styles.link, { color: white ? colors.white : blue }]}
    >
      {toSentenceCase(touchableText)}
    </Text>
  );
  return (
    <View style={style}>
      <Button
        transparent
        noBorder
        tag={tag}
        onPress={() => (screen ? rootNavigation.navigate(screen, params) : onPress?.())}
      >
        <Text
          center
          white={white}
          textSecondary={!white}
          small={small}
          medium={!small}
          style={small ? styles.small : styles.medium}
        >
          {formatString(secondaryText, link)}
        </Text>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  small: { lineHeight: 20 },
  medium: { lineHeight: 26 },
  link: { textDecorationLine: 'underline' },
});
