/*
 * Decides when the cards for a rating and for an account are due, and carries out the answers to
 * the prompt cards. A card is due by its recordsAdded and a threshold from the config. Most
 * answers report the press and then change the store, navigate or open something else; those that
 * can hide or delay the rating or account card run through whileShown.
 */
import { getConfig } from '@/core/config/getConfig';
import { MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import {
  trackQuestionnairesMessagePressed,
  trackRateAppMessagePressed,
  trackSignUpMessagePressed,
} from '@/core/reporting/tracking';
import type { AppThunk, RootState } from '@/core/store/types';
import { openContactEmail } from '@/modules/Profile/openContactEmail';
import { setRated } from '@/modules/Profile/serverActions';
import { delayAppRate, delayQuestionnaires, setAppRated, setSignUpHidden } from '../actions';
import type { FeedCard } from '../model';
import { openRateApp } from '../openRateApp';
import { selectCard } from '../selectors';

/** A threshold that is no number holds nothing back. */
function isDue(card: FeedCard | undefined, threshold: string): boolean {
  // Written as a negated less-than because any comparison with NaN is false: 4 < NaN leaves the
  // card due, while 4 >= NaN would hold it back. A missing recordsAdded counts as 0.
  return card !== undefined && !card.hidden && !((card.recordsAdded ?? 0) < Number(threshold));
}

export function showsRateCard(state: RootState): boolean {
  return isDue(selectCard(state, 'RATE_CARD'), getConfig('BRV_RATE_ME_RECORDS_ADDED_TO_SHOW'));
}

export function showsSignUpCard(state: RootState): boolean {
  return (
    !state.auth.user &&
    isDue(selectCard(state, 'SIGNUP_CARD'), getConfig('BRV_SIGN_UP_RECORDS_ADDED_TO_SHOW'))
  );
}

/** Hiding a card turns its flag over, so an answer that comes after the card has gone would bring it back. */
function whileShown(isShown: (state: RootState) => boolean, answer: AppThunk): AppThunk {
  // The state is read when the thunk runs, not when it is made, so the second of two quick answers
  // finds the card gone and is dropped.
  return (dispatch, getState) => {
    if (isShown(getState())) dispatch(answer);
  };
}

function markRated(): AppThunk {
  // Checks again although its callers have checked, because rateApp gets here through a callback,
  // and the card may have gone by then.
  return whileShown(showsRateCard, (dispatch, getState) => {
    // Marked in the store first, so the card needn't wait for the server. Below, allSettled keeps
    // a failed request from becoming an unhandled rejection.
    dispatch(setAppRated());
    // When this fails, the next sync tells the server.
    if (getState().auth.user) void Promise.allSettled([dispatch(setRated())]);
  });
}

export function rateApp(): AppThunk {
  return whileShown(showsRateCard, (dispatch) => {
    trackRateAppMessagePressed('rate');
    // The card is marked only when openRateApp calls back, not on the press itself.
    void openRateApp(() => dispatch(markRated()));
  });
}

/** The first time, the question is only put off. */
export function declineRating(): AppThunk {
  return whileShown(showsRateCard, (dispatch, getState) => {
    if (selectCard(getState(), 'RATE_CARD')?.delayed) {
      // Reports its own press as ignore, so nothing is tracked in this branch.
      dispatch(dismissRateCard());
    } else {
      trackRateAppMessagePressed('delay');
      dispatch(delayAppRate());
    }
  });
}

export function giveFeedback(): AppThunk {
  return whileShown(showsRateCard, (dispatch, getState) => {
    trackRateAppMessagePressed('contact');
    // Not awaited: the card is marked whether or not a message is ever sent.
    void openContactEmail(getState().auth.user);
    dispatch(markRated());
  });
}

export function dismissRateCard(): AppThunk {
  return whileShown(showsRateCard, (dispatch) => {
    trackRateAppMessagePressed('ignore');
    dispatch(markRated());
  });
}

/**
 * Leaves the card alone; showsSignUpCard turns false once there is a user.
 */
export function openSignUp(): void {
  trackSignUpMessagePressed('signup');
  rootNavigation.navigate('auth', { screen: 'register' });
}

export function declineSignUp(): AppThunk {
  return whileShown(showsSignUpCard, (dispatch) => {
    trackSignUpMessagePressed('ignore');
    dispatch(setSignUpHidden());
  });
}

export function openQuestionnaires(): void {
  trackQuestionnairesMessagePressed('accept');
  rootNavigation.navigate('common', { screen: 'questionnaires' });
}

export function remindOfQuestionnairesLater(): AppThunk {
  return (dispatch, _getState, { now }) => {
    trackQuestionnairesMessagePressed('ignore');
    // Stores a point in time, not a duration, which the card compares with its clock.
    dispatch(delayQuestionnaires(now() + MILLISECONDS_IN_DAY));
  };
}
