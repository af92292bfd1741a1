/*
 * Shows the guide's categories as tabs, with the articles of the chosen one below. The route's
 * `category_id` selects the tab, and a press only changes that parameter, which then brings the
 * new tab by way of a render. Categories, and the articles of each, are loaded when they are found
 * missing. `Loading` stands in their place until the store holds them, and its owner then draws
 * the content instead.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import type { ScreenProps } from '@/core/navigation/screens';
import { trackPainGuide, trackPainGuideCategory } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { Spinner, Text, TopTabBar } from '@/shared/components';
import { selectHasGuideRight, selectMaySeeGuide } from './access';
import { AccessDenied } from './AccessDenied';
import { getContentCategories, listContentByCategory } from './actions';
import { categoryTitle } from './categoryTitle';
import { GuideFrame } from './GuideFrame';
import { PainGuideFeaturedVerticalList } from './lists/PainGuideFeaturedVerticalList';
import { type GuideId, isSameId, type PainGuideCategory, type PainGuideItem, toGuideId } from './model';
import { openArticle } from './openArticle';
import { RetryButton } from './RetryButton';
import { PainGuide } from './texts';

/**
 * Turns an id into the text key that the tab bar works with: 7 becomes `category_7`. A press is
 * matched by building the same key again, not by parsing it.
 */
const tabKeyOf = ({ id }: PainGuideCategory) => `category_${id}`;

function open(item: PainGuideItem): void {
  trackPainGuide('category_open_item', item.id);
  openArticle(item);
}

function selectTab(navigation: ScreenProps['navigation'], category_id: GuideId): void {
  trackPainGuideCategory('category_open_tab', category_id);
  navigation.setParams({ category_id });
}

/** Stands where something is missing, and loads it. After a failure it offers to try again. */
function Loading({ load }: { readonly load: () => AppThunk<Promise<unknown>> }) {
  const dispatch = useAppDispatch();
  const hasRight = useAppSelector(selectHasGuideRight);
  const language = useAppSelector(({ settings }) => settings.language);
  const [hasFailed, setFailed] = useState(false);

  // Callers may pass a new `load` at each render, as `CategoryItems` does. The effect event reads
  // the latest one without making it a reason to load again.
  const start = useEffectEvent(() => dispatch(load()));
  useEffect(() => {
    // The retry button works through this line: it sets `hasFailed` back to false, which runs the
    // effect again. A failure runs it too, but ends here, so nothing is repeated without a press.
    if (!hasRight || hasFailed) return;
    let isWanted = true;
    // Success sets no state here, since the filled store makes the owner replace this component.
    start().catch(() => isWanted && setFailed(true));
    return () => {
      isWanted = false;
    };
  }, [hasRight, hasFailed, language]);

  if (!hasFailed) return <Spinner style={styles.spinner} />;
  return (
    <View style={styles.failure}>
      <Text center>{PainGuide.text('pain_guide_content_retrieve_error')}</Text>
      <RetryButton onPress={() => setFailed(false)} />
    </View>
  );
}

/**
 * The screen gives this component the category's id as key, so a failure in one tab isn't carried
 * over to the next.
 */
function CategoryItems({ category }: { readonly category: PainGuideCategory }) {
  const bookmarks = useAppSelector(({ guide }) => guide.bookmarked);

  // Only absent content is loaded. An empty array counts as loaded and gives an empty list.
  if (!category.content) return <Loading load={() => listContentByCategory(category.id)} />;
  // The items are fetched once, so their own marks would be out of date.
  const items = category.content.map((item) => ({
    ...item,
    bookmarked: bookmarks.some(({ id }) => id === item.id),
  }));
  return <PainGuideFeaturedVerticalList items={items} onItemClicked={open} />;
}

/** The route's parameter alone tells which tab is shown, whether a press or a link has set it. */
export function PainGuideCategoriesScreen({ navigation, route }: ScreenProps) {
  const isAllowed = useAppSelector(selectMaySeeGuide);
  const hasRight = useAppSelector(selectHasGuideRight);
  const categories = useAppSelector(({ guide }) => guide.categories);
  const named = toGuideId(route.params?.category_id);
  // An unknown or missing id falls back to the first category. Without any categories this is
  // undefined, and they are loaded first.
  const shown = categories.find(({ id }) => isSameId(id, named)) ?? categories[0];
  const shownId = shown?.id;

  // Writes the fallback into the route. Opened without a parameter, with 3 as the first category's
  // id, the screen shows 3 and sets `category_id` to 3. Once both agree, the effect does nothing
  // more, so it can't loop.
  useEffect(() => {
    if (hasRight && shownId !== undefined && shownId !== named) selectTab(navigation, shownId);
  }, [navigation, hasRight, shownId, named]);

  const press = (key: string) => {
    const pressed = categories.find((category) => tabKeyOf(category) === key);
    // Pressing the tab already shown is neither tracked nor sent to the route.
    if (pressed && pressed !== shown) selectTab(navigation, pressed.id);
  };

  if (!isAllowed) return <AccessDenied />;
  return (
    <GuideFrame title={PainGuide.text('pain_guide_home_screen_title')}>
      {shown ? (
        <>
          <TopTabBar
            tabs={categories.map((category) => ({ key: tabKeyOf(category), label: categoryTitle(category) }))}
            selected={tabKeyOf(shown)}
            onSelect={press}
            maxWidth={designConstants.webMaxWidth}
          />
          <CategoryItems key={shown.id} category={shown} />
        </>
      ) : (
        <Loading load={getContentCategories} />
      )}
    </GuideFrame>
  );
}

const styles = StyleSheet.create({
  spinner: { height: 400 },
  failure: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 30, padding: 20 },
});
