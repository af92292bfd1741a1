import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { letLinksWait } from '@/core/navigation/openEditors';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { askBeforeExit } from '@/platform/backButton';
import { askToSave, type SaveQuestion } from './questions';

interface Editor extends ScreenProps {
  readonly question: SaveQuestion;
  readonly hasChanges: boolean;
  /** Saves and leaves. Tells false when the screen stays. */
  readonly save: () => Promise<boolean>;
  readonly discard?: () => void;
  /** Takes the back controls while something lies over the form. */
  readonly onBack?: () => void;
}

/** The ways out of an editor: Apply, and its arrow, the back button and links, which ask before changes are lost. */
export function useLeaving({ navigation, route, question, hasChanges, save, discard, onBack }: Editor) {
  const isBusy = useRef(false);
  const alone = async (step: () => Promise<boolean>) => {
    if (isBusy.current) return false;
    isBusy.current = true;
    try {
      return await step();
    } finally {
      isBusy.current = false;
    }
  };
  const leave = async () => {
    // A link may come while a search that belongs to the editor is open above it.
    if (!navigation.isFocused()) navigation.dispatch(StackActions.popTo(route.name, route.params));
    const answer = hasChanges ? await askToSave(question) : undefined;
    if (answer === 'cancel') return false;
    if (answer === 'save') return save();
    rootNavigation.goBack({ navigation });
    // Also without changes: a buffer left open could later pass for newer than the stored item.
    discard?.();
    return true;
  };
  const back = onBack ?? (() => void alone(leave));

  useScreenBack(navigation, back);
  const leaveForLink = useEffectEvent(() => alone(leave));
  useEffect(() => letLinksWait(() => leaveForLink()), []);
  useEffect(() => askBeforeExit(() => hasChanges), [hasChanges]);
  return { back, apply: () => void alone(save) };
}
