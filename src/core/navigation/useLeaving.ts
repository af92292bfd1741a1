import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { askBeforeExit } from '@/platform/backButton';
import { useScreenBack } from './backHandlers';
import { letLinksWait } from './openEditors';
import { rootNavigation } from './rootNavigation';
import type { ScreenProps } from './screens';
import { hasUnclearField, leadToUnclearField } from './unclearFields';

export type LeavingAnswer = 'cancel' | 'discard' | 'save';

interface Editor extends ScreenProps {
  /** Asks what is to become of the changes. */
  readonly ask: () => Promise<LeavingAnswer>;
  readonly hasChanges: boolean;
  /** Saves and leaves. Tells false when the screen stays. */
  readonly save: () => Promise<boolean>;
  readonly discard?: () => unknown;
  /** Takes the back controls while something lies over the form. */
  readonly onBack?: () => void;
}

/** The ways out of an editor: Apply, and its arrow, the back button and links, which ask before changes are lost. */
export function useLeaving({ navigation, route, ask, hasChanges, discard, onBack, ...editor }: Editor) {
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
  const mayLose = () => hasChanges || hasUnclearField(route.key);
  const save = async () => !leadToUnclearField(route.key) && editor.save();
  const leave = async () => {
    // A link may come while a search that belongs to the editor is open above it.
    if (!navigation.isFocused()) navigation.dispatch(StackActions.popTo(route.name, route.params));
    const answer = mayLose() ? await ask() : undefined;
    if (answer === 'cancel') return false;
    if (answer === 'save') return save();
    rootNavigation.goBack({ navigation });
    // Also without changes: a buffer left open could later pass for newer than the stored item.
    await discard?.();
    return true;
  };
  /** The screen takes presses until it has slid away. */
  const press = (step: () => Promise<boolean>) => {
    if (navigation.isFocused()) void alone(step);
  };
  const back = onBack ?? (() => press(leave));

  useScreenBack(navigation, back);
  const leaveForLink = useEffectEvent(() => alone(leave));
  // A link may open above a form that holds nothing.
  const isHeld = hasChanges || discard !== undefined;
  useEffect(() => (isHeld ? letLinksWait(() => leaveForLink()) : undefined), [isHeld]);
  useEffect(() => askBeforeExit(() => hasChanges), [hasChanges]);
  return {
    back,
    apply: () => press(save),
    /** Asks about unsaved changes before something else ends the form. Tells false when the user stays. */
    settleChanges: () => alone(async () => !mayLose() || leave()),
  };
}
