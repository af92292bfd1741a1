/*
 * Connects the avatar menu with its actions. The id of a pressed entry leads to a provider's
 * picture, to the removal or to the image picker, and whatever fails on the way ends in one error
 * dialog.
 */
import { useState } from 'react';
import { pause } from '@/core/pause';
import { currentSession, type Session } from '@/core/server/session';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { removePhoto, uploadAvatar } from '@/modules/Profile/serverActions';
import { Profile } from '@/modules/Profile/texts';
import { type ImageSource, pickSquareImage } from '@/platform/imagePicker';
import { systemSettings } from '@/platform/systemSettings';
import { showErrorDialog } from '@/shared/components';
import { getItems, photoProviders } from './getItems';
import { takeProviderPhoto } from './takeProviderPhoto';

const avatarSide = 300;
const menuClosingTime = 500;

export function useAvatarMenu() {
  const dispatch = useAppDispatch();
  const content = useAppSelector(({ profile }) => profile.content);
  const isRequesting = useAppSelector(({ profile }) => Boolean(profile.avatar_requesting));
  const [running, setRunning] = useState(0);
  const [hasCamera, setHasCamera] = useState(true);

  async function withSpinner(request: Promise<unknown>) {
    // A count and not a flag: when one of two requests ends, it falls from 2 to 1 and the spinner
    // stays.
    setRunning((count) => count + 1);
    await request.finally(() => setRunning((count) => count - 1));
  }

  // The session is taken at the press, before the pause and the picker, so the upload does not go
  // through one that began in the meantime.
  async function pick(source: ImageSource, session: Session) {
    await pause(menuClosingTime);
    const outcome = await pickSquareImage(source, avatarSide);
    switch (outcome.status) {
      case 'picked':
        return withSpinner(session.dispatch(uploadAvatar(outcome.base64)));
      case 'blocked':
        return systemSettings.openSettings();
      case 'unavailable':
        // The camera is offered until an attempt shows that there is none; then its entry
        // disappears.
        return source === 'camera' ? setHasCamera(false) : undefined;
      case 'unreadable':
        return showErrorDialog(null, Profile.text('avatar_area_unreadable_photo_text'));
    }
  }

  async function itemPress(id: string) {
    // An id that fits no branch, such as "cancel", does nothing.
    const provider = photoProviders.find((name) => name === id);
    try {
      if (provider) await withSpinner(dispatch(takeProviderPhoto(provider)));
      else if (id === 'remove') await withSpinner(dispatch(removePhoto()));
      else if (id === 'camera' || id === 'gallery') await pick(id, dispatch(currentSession()));
    } catch (failure) {
      showErrorDialog(null, failure);
    }
  }

  return { items: getItems(content, hasCamera), itemPress, isBusy: running > 0 || isRequesting };
}
