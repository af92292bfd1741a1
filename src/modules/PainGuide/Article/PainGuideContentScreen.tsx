/*
 * Checks access to the guide and then shows the article named by the route, with its category as
 * title and a bookmark control in the header. Loading, bookmarking and feedback come from one
 * hook, whose result is passed down whole, while the reading status has its own. Links and lists
 * that lead to another article change the route's parameters, and the changed key then mounts a
 * new `Article` with fresh state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppSelector } from '@/core/store/hooks';
import { ProblemFoundContainer } from '@/shared/components';
import { selectMaySeeGuide } from '../access';
import { AccessDenied } from '../AccessDenied';
import { categoryTitle } from '../categoryTitle';
import { GuideFrame } from '../GuideFrame';
import { LoadingView } from '../LoadingView';
import { type GuideId, isSameId, toGuideId } from '../model';
import { RetryButton } from '../RetryButton';
import { PainGuide } from '../texts';
import { BookmarkControl } from './BookmarkControl';
import { PainGuideContentContainer } from './PainGuideContentContainer';
import { useArticle } from './useArticle';
import { useReadingStatus } from './useReadingStatus';

interface Props {
  readonly id: GuideId;
  /** Names the header until the article's own record has come. */
  readonly categoryId?: GuideId;
  readonly navigation: ScreenProps['navigation'];
  readonly onRetry: () => void;
}

/**
 * All hooks run before the failure is dealt with, since their order has to be the same in each
 * render.
 */
function Article({ id, categoryId, navigation, onRetry }: Props) {
  const article = useArticle(id);
  const reachEnd = useReadingStatus(id);
  const [fullscreen, setFullscreen] = useState(false);
  // The record's own category wins over the one in the route as soon as it is loaded.
  const shownCategoryId = article.item?.category_id ?? categoryId;
  const category = useAppSelector(({ guide }) =>
    guide.categories.find((each) => isSameId(each.id, shownCategoryId)),
  );

  // Changes this screen's parameters instead of opening a further screen. A link that gives no
  // category keeps the one shown now, and a link to the same article does nothing.
  const showOther = (otherId: GuideId, otherCategoryId = shownCategoryId) => {
    if (!isSameId(otherId, id)) navigation.setParams({ id: otherId, category_id: otherCategoryId });
  };
  if (article.hasFailed) {
    return (
      <ProblemFoundContainer
        showBackButton
        header={PainGuide.text('pain_guide_home_screen_title')}
        text={PainGuide.text('pain_guide_content_retrieve_error')}
      >
        <RetryButton onPress={onRetry} />
      </ProblemFoundContainer>
    );
  }
  return (
    <GuideFrame
      title={category ? categoryTitle(category) : ''}
      withoutHeader={fullscreen}
      control={
        <BookmarkControl
          isBookmarked={Boolean(article.item?.bookmarked)}
          isBusy={article.isBookmarking}
          onPress={article.toggleBookmark}
        />
      }
    >
      <View style={styles.body}>
        <PainGuideContentContainer
          article={article}
          fullscreen={fullscreen}
          onFullscreenRequest={setFullscreen}
          onEndReached={reachEnd}
          onChangeItemId={showOther}
        />
        <LoadingView visible={!article.isWhole} linger={1000} />
      </View>
    </GuideFrame>
  );
}

/** Shows the article that its route names. Another one takes its place and starts afresh. */
export function PainGuideContentScreen({ navigation, route: { params } }: ScreenProps) {
  const isAllowed = useAppSelector(selectMaySeeGuide);
  // Part of the key below: a retry turns `12/0` into `12/1`, which discards the failed `Article`
  // and mounts one that loads again.
  const [attempt, setAttempt] = useState(0);
  const id = toGuideId(params?.id) ?? '';
  // Refusing here keeps `Article` unmounted, so none of its hooks run for a user without access.
  if (!isAllowed) return <AccessDenied withoutLoginHint />;
  return (
    <Article
      key={`${id}/${attempt}`}
      id={id}
      categoryId={toGuideId(params?.category_id)}
      navigation={navigation}
      onRetry={() => setAttempt(attempt + 1)}
    />
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
