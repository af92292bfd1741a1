/*
 * Turns the profile's content into the entries of the avatar menu. A caller acts on the ids, while
 * the texts are only shown.
 */
import type { ProfileContent } from '@/modules/Profile/model';
import { Profile } from '@/modules/Profile/texts';

/**
 * The order here is the order in the menu. Each name is also part of a field, such as
 * `facebook_id`, and of the text keys.
 */
export const photoProviders = ['facebook', 'google'] as const;

export interface AvatarMenuItem {
  readonly id: string;
  readonly text: string;
}

/** The menu of the avatar's edit button. */
export function getItems({ avatar, providers }: ProfileContent, hasCamera: boolean): AvatarMenuItem[] {
  const fromProviders = photoProviders
    .filter((provider) => providers?.[`${provider}_id`])
    .map((provider) => {
      // With a picture from Google in place, Google gets "refresh" and Facebook "select".
      const verb = avatar?.url && avatar.provider === provider ? 'refresh' : 'select';
      return { id: provider, text: Profile.text(`avatar_area_${verb}_photo_from_${provider}_option_text`) };
    });
  return [
    ...(hasCamera ? [{ id: 'camera', text: Profile.text('avatar_area_take_photo_option_text') }] : []),
    { id: 'gallery', text: Profile.text('avatar_area_choose_from_library_option_text') },
    ...fromProviders,
    ...(avatar?.url ? [{ id: 'remove', text: Profile.text('avatar_area_remove_photo_option_text') }] : []),
    { id: 'cancel', text: Profile.text('avatar_area_cancel_photo_selection_option_text') },
  ];
}
