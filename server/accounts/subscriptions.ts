/*
 * Stores a yes or no per mail subscription in one document per account. Reading gives every known
 * subscription with its title, and updating takes a list of ids with their new status.
 */
import type { Area } from '../frame/area';
import { Documents, type Owner } from '../frame/Documents';

/** The app has its own names for these three. */
const titles = { reminders: 'Reminders and updates', newsletters: 'Newsletters', offers: 'Special offers' };

const subscriptions = new Documents<Record<string, boolean>>('subscriptions');

export function createSubscriptions(owner: Owner): void {
  subscriptions.create(owner, { reminders: true, newsletters: false, offers: false });
}

export const subscriptionHandlers: Area['handlers'] = {
  coreGetUserEmailSubscriptionsPost(call) {
    const chosen = subscriptions.read(call);
    return Object.fromEntries(
      Object.entries(titles).map(([id, title]) => [id, { id, title, status: Boolean(chosen[id]) }]),
    );
  },

  coreUpdateEmailSubscriptionsPost(call, sent) {
    subscriptions.update(call, (chosen) => {
      // Ids outside titles are skipped, and hasOwn keeps out inherited names such as toString as
      // well.
      for (const { id, status } of sent) if (Object.hasOwn(titles, id)) chosen[id] = status;
    });
  },
};
