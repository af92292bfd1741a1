/*
 * Puts together the guide's start page from programs, featured articles, categories and bookmarks.
 * The screen hands its four loads to `useGuideLoads`, while the container below it reads the
 * `guide` part of the store and draws whatever is there. Presses lead to an article, a category or
 * the full list of bookmarks, and each of them is tracked.
 */
import { StyleSheet } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackPainGuide, trackPainGuideCategory } from '@/core/reporting/tracking';
import { useAppSelector } from '@/core/store/hooks';
import { UserThumbnail } from '@/modules/Profile/UserThumbnail';
import { Content, HeaderIcon } from '@/shared/components';
import { selectHasGuideRight, selectMaySeeGuide } from '../access';
import { AccessDenied } from '../AccessDenied';
import { getContentCategories, listBookmarkedContent, listFeaturedContent, listPrograms } from '../actions';
import { GuideFrame } from '../GuideFrame';
import { PainGuideFeaturedHorizontalList } from '../lists/PainGuideFeaturedHorizontalList';
import { PainGuideProgramsCard } from '../lists/PainGuideProgramsCard';
import { LoadingView } from '../LoadingView';
import type { GuideId, PainGuideItem } from '../model';
import { openArticle } from '../openArticle';
import { PainGuide } from '../texts';
import { useGuideLoads } from '../useGuideLoads';
import { CategoriesList } from './CategoriesList';

/**
 * Kept outside the component, so that each render passes the very same array.
 */
const loads = [getContentCategories, listFeaturedContent, listBookmarkedContent, listPrograms];

/**
 * Takes the tracking name first and returns the press handler, so that both lists share the code
 * but are counted apart.
 */
const opener = (action: string) => (item: PainGuideItem) => {
  openArticle(item);
  trackPainGuide(action, item.id);
};

/**
 * The categories screen reads `category_id` from its route to choose the tab it shows.
 */
function openCategory(category_id: GuideId): void {
  rootNavigation.navigate('common', { screen: 'painGuideCategories', params: { category_id } });
  trackPainGuideCategory('home_open_category', category_id);
}

function openBookmarks(): void {
  trackPainGuide('home_open_bookmarked_view_all');
  rootNavigation.navigate('common', { screen: 'painGuideBookmarked' });
}

/**
 * Selects the whole `guide` state, so a change to any part of it draws these sections again. The
 * bookmarks' section disappears together with its heading when the last mark is gone.
 */
function PainGuideHomeContainer() {
  const { programs, featured, categories, bookmarked } = useAppSelector(({ guide }) => guide);
  return (
    <Content contentContainerStyle={styles.sections}>
      <PainGuideProgramsCard programs={programs} />
      <PainGuideFeaturedHorizontalList
        title={PainGuide.text('pain_guide_card_featured_articles_title')}
        items={featured}
        onItemClicked={opener('home_open_recommended')}
      />
      <CategoriesList categories={categories} onCategoryClicked={openCategory} />
      {bookmarked.length > 0 && (
        <PainGuideFeaturedHorizontalList
          title={PainGuide.text('pain_guide_home_bookmarked_content_category_title')}
          items={bookmarked}
          onItemClicked={opener('home_open_bookmarked')}
          onViewAllPressed={openBookmarks}
        />
      )}
    </Content>
  );
}

/** The guide's tab. */
export function PainGuideHomeScreen() {
  // Two separate questions: this one decides between the guide and the refusal, the next one only
  // whether the loading cover still lies on top.
  const isAllowed = useAppSelector(selectMaySeeGuide);
  const hasRight = useAppSelector(selectHasGuideRight);
  useGuideLoads(loads);

  // Stands below the hooks, since React needs them called in the same order at every render.
  if (!isAllowed) return <AccessDenied />;
  const avatar = (
    <HeaderIcon
      accessibilityLabel={phrase('My Profile')}
      onPress={() => rootNavigation.navigate('common', { screen: 'myProfile' })}
    >
      <UserThumbnail />
    </HeaderIcon>
  );
  // The sections are mounted under the cover from the start. It stays 200 ms after the right has
  // come, which gives them time to be drawn.
  return (
    <GuideFrame withoutBack title={PainGuide.text('pain_guide_home_screen_title')} control={avatar}>
      <PainGuideHomeContainer />
      <LoadingView visible={!hasRight} linger={200} />
    </GuideFrame>
  );
}

const { webMaxWidth, paddings } = designConstants;

/**
 * `paddingTop` overrides `padding` for that one edge.
 */
const styles = StyleSheet.create({
  sections: {
    width: '100%',
    maxWidth: webMaxWidth,
    alignSelf: 'center',
    gap: 16,
    padding: paddings.edgePadding,
    paddingTop: 6,
  },
});
