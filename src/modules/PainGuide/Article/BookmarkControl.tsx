/*
 * Shows whether an article is bookmarked and passes presses to its owner, keeping no state itself.
 * Tablets get a labelled button, other devices a bare header icon; in both a busy state is shown
 * while a change is under way.
 */
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import {
  Button,
  HeaderButtons,
  HeaderIcon,
  Icon,
  Spinner,
  Text,
  toSentenceCase,
  useThemeContext,
} from '@/shared/components';
import { PainGuide } from '../texts';

interface Props {
  readonly isBookmarked: boolean;
  readonly isBusy: boolean;
  readonly onPress: () => void;
}

export function BookmarkControl({ isBookmarked, isBusy, onPress }: Props) {
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  const icon = isBookmarked ? 'bookmark' : 'bookmark-outline';
  // Names what a press will do, not the present state: a bookmarked article gets the `remove`
  // text, another the `add` text.
  const label = toSentenceCase(
    PainGuide.text(`pain_guide_content_${isBookmarked ? 'remove' : 'add'}_bookmark_header_button`),
  );

  // The bare icon has no visible text, so the label goes to screen readers instead.
  if (!isTablet)
    return <HeaderIcon icon={icon} loading={isBusy} accessibilityLabel={label} onPress={onPress} />;
  return (
    <HeaderButtons>
      <Button outlined reverse tag="bookmark" onPress={onPress} style={{ borderColor: colors.white }}>
        {isBusy ? (
          <Spinner size="small" color={colors.white} style={styles.spinner} />
        ) : (
          <Icon name={icon} color={colors.white} />
        )}
        <Text medium white fontWeight="500" style={styles.label}>
          {label}
        </Text>
      </Button>
    </HeaderButtons>
  );
}

const styles = StyleSheet.create({
  spinner: { width: designConstants.icons.size },
  label: { marginLeft: 8 },
});
