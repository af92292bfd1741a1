/*
 * Shows the user's bookmarked articles as a vertical list, or a short text when there are none.
 * The screen starts the loading, but draws from the store, so it follows each change made to the
 * bookmarks there. A press is tracked and then opens the article.
 */
import { StyleSheet } from 'react-native';
import { trackPainGuide } from '@/core/reporting/tracking';
import { useAppSelector } from '@/core/store/hooks';
import { Text } from '@/shared/components';
import { selectMaySeeGuide } from './access';
import { AccessDenied } from './AccessDenied';
import { listBookmarkedContent } from './actions';
import { GuideFrame } from './GuideFrame';
import { PainGuideFeaturedVerticalList } from './lists/PainGuideFeaturedVerticalList';
import type { PainGuideItem } from './model';
import { openArticle } from './openArticle';
import { PainGuide } from './texts';
import { useGuideLoads } from './useGuideLoads';

/**
 * One array for all renders, as the hook gets it anew each time.
 */
const loads = [listBookmarkedContent];

function open(item: PainGuideItem): void {
  trackPainGuide('bookmarked_click_item', item.id);
  openArticle(item);
}

export function PainGuideBookmarkedContentScreen() {
  const isAllowed = useAppSelector(selectMaySeeGuide);
  const bookmarked = useAppSelector(({ guide }) => guide.bookmarked);
  useGuideLoads(loads, selectMaySeeGuide);

  // Returns only after all hooks have run, because their order must not depend on the user's
  // access.
  if (!isAllowed) return <AccessDenied />;
  return (
    <GuideFrame title={PainGuide.text('pain_guide_home_bookmarked_content_category_title')}>
      {bookmarked.length > 0 ? (
        <PainGuideFeaturedVerticalList items={bookmarked} onItemClicked={open} />
      ) : (
        <Text center textSecondary style={styles.empty}>
          {PainGuide.text('pain_guide_home_bookmarked_content_empty')}
        </Text>
      )}
    </GuideFrame>
  );
}

const styles = StyleSheet.create({ empty: { margin: 12 } });
