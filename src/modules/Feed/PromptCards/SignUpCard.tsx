/*
 * Draws the offer of an account while showsSignUpCard holds, which needs a signed-out user.
 * Accepting only opens the registration and leaves the card as it is; declining hides it through
 * the store.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Feed } from '../texts';
import { declineSignUp, openSignUp, showsSignUpCard } from './prompts';
import { QuestionCard } from './QuestionCard';

/** Offers an account, once there are entries worth keeping safe. */
export function SignUpCard() {
  const dispatch = useAppDispatch();
  if (!useAppSelector(showsSignUpCard)) return null;
  return (
    <QuestionCard
      question={Feed.text('sign_up_card_title')}
      yes={{ text: Feed.text('sign_up_card_yes'), onPress: openSignUp }}
      no={{ text: Feed.text('sign_up_card_no'), onPress: () => dispatch(declineSignUp()) }}
    />
  );
}
