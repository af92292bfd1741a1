/*
 * Opens an article's page through the root navigation, passing on its two ids and not the item
 * itself.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { PainGuideItem } from './model';

export function openArticle({ id, category_id }: PainGuideItem): void {
  rootNavigation.navigate('common', { screen: 'painGuideContent', params: { id, category_id } });
}
