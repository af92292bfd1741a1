/*
 * Lays out an article's web view with its related articles, feedback and featured articles in one
 * scrolling page, and reports when the reader has come to the article's end. The web view is as
 * high as its content, so the scrolling happens here, and the end is found by comparing the
 * measured article height with how far down the page has been seen. Layout, scrolling and a new
 * measurement can each complete that comparison, whichever comes last. Full screen leaves out the
 * feedback and the featured list.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { trackPainGuide } from '@/core/reporting/tracking';
import { useAppSelector } from '@/core/store/hooks';
import { Content, type ContentHandle, Spinner } from '@/shared/components';
import { RelatedArticleListItem } from '../lists/items';
import { PainGuideFeaturedHorizontalList } from '../lists/PainGuideFeaturedHorizontalList';
import { Heading } from '../lists/parts';
import { type GuideId, isSameId, type PainGuideItem } from '../model';
import { PainGuide } from '../texts';
import { PainGuideContentWebView } from './PainGuideContentWebView';
import { PainGuideFeedbackView } from './PainGuideFeedbackView';
import type { useArticle } from './useArticle';

interface RelatedProps {
  readonly related?: readonly PainGuideItem[];
  readonly onItemClick: (item: PainGuideItem) => void;
}

/**
 * Until the article's record has come `related` is undefined and counts as an empty list, which
 * shows no heading either.
 */
function PainGuideRelatedArticles({ related = [], onItemClick }: RelatedProps) {
  return (
    <View style={styles.related}>
      {related.length > 0 && <Heading title={PainGuide.text('pain_guide_related_articles_title')} />}
      {related.map((item) => (
        <RelatedArticleListItem key={item.id} item={item} onItemClicked={onItemClick} />
      ))}
    </View>
  );
}

interface Props {
  readonly article: ReturnType<typeof useArticle>;
  readonly fullscreen: boolean;
  readonly onFullscreenRequest: (fullscreen: boolean) => void;
  readonly onEndReached: () => void;
  readonly onChangeItemId: (id: GuideId, categoryId?: GuideId) => void;
}

/** The article and all that scrolls with it. */
export function PainGuideContentContainer({
  article,
  fullscreen,
  onEndReached,
  onChangeItemId,
  onFullscreenRequest,
}: Props) {
  const { item, body, feedback, updateFeedback } = article;
  const isWide = designConstants.useIsWide();
  const featured = useAppSelector(({ guide }) => guide.featured);
  const content = useRef<ContentHandle>(null);
  const [viewHeight, setViewHeight] = useState(0);
  // Infinity until the web view has measured itself, so that no amount of scrolling counts as the
  // end of an article whose height isn't known.
  const [articleHeight, setArticleHeight] = useState(Infinity);

  // Takes the distance from the page's top to the lower edge of what is visible. With a view of
  // 700 and an article of 1200, an offset of 500 gives 1200 and isn't enough, while 501 gives 1201
  // and reports the end. It reports again on each later call past that point, so `onEndReached`
  // must bear repeated calls.
  const checkEnd = (seenHeight: number, wholeHeight = articleHeight) => {
    if (seenHeight > wholeHeight) onEndReached();
  };
  // Returns a click handler for one list, so that the tracked action tells which list the reader
  // came from.
  const opener = (action: string) => (other: PainGuideItem) => {
    trackPainGuide(action, other.id);
    onChangeItemId(other.id, other.category_id);
  };

  return (
    <Content
      ref={content}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={!fullscreen && styles.page}
      onLayout={({ nativeEvent: { layout } }) => {
        setViewHeight(layout.height);
        // An article shorter than the view may never be scrolled, so its end has to be noticed
        // here. The height is passed on directly because the state set above changes only with the
        // next render.
        checkEnd(layout.height);
      }}
      onScroll={({ nativeEvent }) =>
        checkEnd(nativeEvent.layoutMeasurement.height + nativeEvent.contentOffset.y)
      }
    >
      <View style={isWide && styles.columns}>
        <View style={isWide && styles.mainColumn}>
          {body === undefined ? (
            <Spinner style={styles.placeholder} />
          ) : (
            <PainGuideContentWebView
              body={body}
              label={item?.title || PainGuide.text('pain_guide_home_screen_title')}
              fullscreen={fullscreen}
              contentHeight={viewHeight}
              onFullscreenRequest={(isWanted) => {
                onFullscreenRequest(isWanted);
                // In full screen the article is only as high as the view, so an offset kept from
                // the long page could leave it partly or wholly out of sight. Leaving full screen
                // doesn't scroll.
                if (isWanted) content.current?.componentRef?.scrollContentTo({ y: 0, animated: false });
              }}
              onWebViewHeightCalculated={(height) => {
                setArticleHeight(height);
                // The new height is handed over because `articleHeight` still holds the old value
                // in this render; at the first measurement that is Infinity, and the check would
                // fail.
                checkEnd(viewHeight, height);
              }}
              onChangeItemId={onChangeItemId}
            />
          )}
          <PainGuideRelatedArticles
            related={item?.related_content}
            onItemClick={opener('content_view_related')}
          />
        </View>
        {!fullscreen && (
          <View style={isWide ? styles.sideColumn : styles.section}>
            {feedback ? (
              <PainGuideFeedbackView contentFeedback={feedback} onUpdateContentFeedback={updateFeedback} />
            ) : (
              <Spinner />
            )}
          </View>
        )}
      </View>
      {!fullscreen && (
        <View style={[styles.section, isWide && styles.belowMainColumn]}>
          <PainGuideFeaturedHorizontalList
            title={PainGuide.text('pain_guide_card_featured_articles_title')}
            items={featured.filter(({ id }) => !isSameId(id, item?.id))}
            onItemClicked={opener('content_view_recommended')}
          />
        </View>
      )}
    </Content>
  );
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: designConstants.webMaxWidth, alignSelf: 'center' },
  columns: { flexDirection: 'row', alignItems: 'flex-start' },
  mainColumn: { flex: 1 },
  sideColumn: { width: '23.5%', minWidth: 180, paddingTop: 32, paddingRight: edgePadding },
  belowMainColumn: { width: '76.5%' },
  placeholder: { height: 380 },
  related: { paddingHorizontal: edgePadding, paddingBottom: 20 },
  section: { paddingHorizontal: edgePadding, paddingBottom: edgePadding },
});
