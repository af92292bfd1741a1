/*
 * Chooses between the signed-out view, a notice for users who belong to no institution, and the
 * questionnaires themselves. For the last, the stored list is mapped to sections, useFreshList
 * renews it and useSteps tracks what is open; the header and the content render from these. A link
 * in the route parameters can name a questionnaire, which opens once no fetch is running. Going
 * back closes an open questionnaire first, and leaves the screen only when none is open.
 */
import { useEffect, useEffectEvent } from 'react';
import { useTextMemo } from '@/core/catalogs/LanguageProvider';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { disableIdleTimer } from '@/modules/Settings/actions';
import { loadPage } from '@/platform/loadPage';
import { Container, ProblemFoundContainer, useTouchPause } from '@/shared/components';
import { refreshQuestionnaires } from '../actions';
import { findLinkedEntry, makeQuestionnairesSet, mapQuestionnaires } from '../sections';
import { Questionnaires } from '../texts';
import { NotLoggedInContainer } from './NotLoggedInContainer';
import { QuestionnairesContent } from './QuestionnairesContent';
import { QuestionnairesHeader } from './QuestionnairesHeader';
import { QuestionnairesFailure } from './statusViews';
import { useFreshList } from './useFreshList';
import { useSteps } from './useSteps';

/**
 * setParams merges into the present parameters, so each one has to be named with undefined to be
 * cleared.
 */
const noLink = { institution_id: undefined, questionnaire_id: undefined, responses_mode: undefined };

function linkOf({ params = {} }: ScreenProps['route']) {
  // A parameter that is missing or not a string is read as empty text, and so counts as not given.
  const textOf = (name: keyof typeof noLink) => (typeof params[name] === 'string' ? params[name] : '');
  return {
    institutionId: textOf('institution_id'),
    questionnaireId: textOf('questionnaire_id'),
    isWalk: textOf('responses_mode') !== '',
  };
}

export function QuestionnariesScene(props: ScreenProps) {
  const isSignedIn = useAppSelector(({ auth }) => Boolean(auth.user));
  const session = useAppSelector(({ auth }) => auth.session);
  // The key mounts a new scene for each session, so no open form or fetch outcome carries over
  // from the one before.
  if (isSignedIn) return <SignedInScene key={session} {...props} />;
  const header = Questionnaires.text('questionnaires_screen_header');
  return <NotLoggedInContainer header={header} navigation={props.navigation} />;
}

function SignedInScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isMember = useAppSelector(({ auth }) => Boolean(auth.user?.is_institution_member));
  const list = useAppSelector(({ questionnaires }) => questionnaires.questionnaires);
  const sections = useTextMemo(() => mapQuestionnaires(list), [list]);
  const steps = useSteps();
  const { name, selection } = steps.step;
  const isOpen = selection !== undefined;

  const { institutionId, questionnaireId, isWalk } = linkOf(route);
  const linked = findLinkedEntry(sections, institutionId, questionnaireId);
  // For a walk the stored list is enough if the link names no questionnaire, or one that is
  // already in the list. useFreshList takes this value only as its first state, so clearing the
  // link later starts no fetch.
  const { fetch, retry } = useFreshList(isWalk && (!questionnaireId || linked !== undefined));
  const isFetching = fetch.step === 'running';

  // As an effect event it reads the latest sections and membership without making them
  // dependencies, so a change in the list alone opens nothing.
  const openLinked = useEffectEvent(() => {
    navigation.setParams(noLink as never);
    if (!linked || !isMember) return;
    const due = makeQuestionnairesSet(sections);
    // A walk goes on from the linked entry: a link to the third of four due ones continues with
    // the fourth and then ends. A linked entry that is not due opens alone.
    void steps.open(linked, isWalk && due.includes(linked) ? due : undefined);
  });
  useEffect(() => {
    if (!isFetching && questionnaireId) openLinked();
  }, [isFetching, institutionId, questionnaireId]);

  // What is stored is shown at once, unless a link names what only the server's list may hold.
  const isReady = !isFetching || (list.length > 0 && !questionnaireId);

  // A browser fetches the page as a file of its own. Should that fail, opening a questionnaire tries again.
  const hasRows = sections.length > 0;
  useEffect(() => {
    if (hasRows) void Promise.allSettled([loadPage('survey')]);
  }, [hasRows]);

  // Stays in force through sending and a failed attempt, since those steps keep the selection. The
  // cleanup undoes it on closing and on unmounting alike.
  useEffect(() => {
    if (!isOpen) return;
    dispatch(disableIdleTimer(true));
    return () => void dispatch(disableIdleTimer(false));
  }, [dispatch, isOpen]);

  function goBack() {
    if (isOpen) return steps.close();
    dispatch(refreshQuestionnaires());
    rootNavigation.goBack({ navigation });
  }
  useScreenBack(navigation, goBack);
  useTouchPause(name);

  // This check stands below the hooks because they must run in the same order on every render.
  if (!isMember) {
    return (
      <ProblemFoundContainer
        showBackButton
        header={Questionnaires.text('questionnaires_screen_header')}
        text={Questionnaires.text('questionnaire_not_institution_member_text')}
      />
    );
  }
  // A failed fetch takes over the screen only when nothing is stored; otherwise the stored list is
  // shown.
  return (
    <Container>
      <QuestionnairesHeader selection={selection} onBackPressed={goBack} onClosePressed={steps.close} />
      {fetch.step === 'failed' && list.length === 0 ? (
        <QuestionnairesFailure failure={fetch.failure} onRetry={retry} />
      ) : (
        <QuestionnairesContent isReady={isReady} sections={sections} steps={steps} />
      )}
    </Container>
  );
}
