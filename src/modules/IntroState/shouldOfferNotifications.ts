import type { RootState } from '@/core/store/types';
import { checkPermissions } from '@/platform/permissions';

/** Whether the permission screen still has something to ask. When the system gives no answer, it has not. */
export async function shouldOfferNotifications({ intro }: Pick<RootState, 'intro'>): Promise<boolean> {
  if (intro.notificationsViewed || intro.notificationsOffered === 'now') return false;
  try {
    return !(await checkPermissions());
  } catch (error) {
    console.warn('The notification permission could not be read', error);
    return false;
  }
}
