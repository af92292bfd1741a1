/*
 * Opens one module of a program and keeps its progress while the user works through it.
 * `PainGuideProgramScreen` takes the id from the route, `Module` loads page and progress and
 * settles on one outcome, and `OpenModule` runs the page once both are there. From then on the
 * page leads: its messages save progress, ask for the introduction or name another module. Moving
 * to another module only changes the route's parameter, which starts the same path anew.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import {
  trackPainGuideProgram,
  trackPainGuideProgramEnd,
  trackPainGuideProgramStart,
} from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { disableIdleTimer } from '@/modules/Settings/actions';
import { withTimeout } from '@/platform/withTimeout';
import { HeaderIcon, ProblemFoundContainer, Spinner } from '@/shared/components';
import { selectMaySeeGuide } from '../access';
import { AccessDenied } from '../AccessDenied';
import { getProgramById, setProgramIntroductionSeen } from '../actions';
import { GuideFrame } from '../GuideFrame';
import { isCompleted } from '../model';
import { RetryButton } from '../RetryButton';
import { PainGuide } from '../texts';
import { PainGuideProgramWebView } from './PainGuideProgramWebView';
import { ProgramIntroductionModal } from './ProgramIntroductionModal';
import type { PainGuideProgramPageMessage } from './programPage';
import { isStillLocked, loadProgress, type ModuleProgress, saveProgress } from './progress';

interface Props {
  readonly programId: number;
  readonly navigation: ScreenProps['navigation'];
}

interface Loaded extends ModuleProgress {
  readonly body: string;
}

/**
 * While the state holding this is undefined, the module is still loading.
 */
type Outcome = Loaded | 'failed' | 'locked';

function OpenModule({ programId, navigation, body, program, record: loadedRecord }: Props & Loaded) {
  const dispatch = useAppDispatch();
  const isSeen = useAppSelector(({ guide }) => guide.programs_seen.includes(programId));
  // The loaded record is only the starting value. Later ones come from the page's own messages.
  const [record, setRecord] = useState(loadedRecord);
  // A page can post twice before the screen is drawn again.
  const latest = useRef(loadedRecord);
  const [asksForIntroduction, setAsksForIntroduction] = useState(false);
  // The introduction's layer would also cover a screen that a link opens.
  const isFocused = useIsFocused();

  useEffect(() => trackPainGuideProgramStart(programId), [programId]);
  // Keeps the device awake while a module is open, and lets it sleep again on leaving.
  useEffect(() => {
    dispatch(disableIdleTimer(true));
    return () => void dispatch(disableIdleTimer(false));
  }, [dispatch]);

  // An undefined id means that there is nowhere to go, and the page stays. Any other goes into the
  // route, where a new id replaces the whole `Module` through its key.
  const open = (program_id: number | undefined) => {
    if (program_id !== undefined) navigation.setParams({ program_id });
  };
  const receive = (message: PainGuideProgramPageMessage) => {
    switch (message.action) {
      case 'PROGRESS_UPDATE':
        trackPainGuideProgram('progress_update', programId, message.record.currentPageNo);
        // Builds on the ref and not on `record`, which still holds the old value if a second
        // message comes before the next render. The result is stored in the ref first, ready for
        // that message.
        latest.current = dispatch(saveProgress(programId, latest.current, message.record));
        setRecord(latest.current);
        if (isCompleted(message.record)) trackPainGuideProgramEnd(programId);
        return;
      case 'NEXT_MODULE':
        // The first listed successor wins, otherwise the next number is taken: module 4 leads to 9
        // with `[9]`, and to 5 with no list or an empty one. Without a `program` nothing opens.
        return open(program && (program.next_program_ids?.[0] ?? programId + 1));
      case 'PREV_MODULE':
        // Counts from 1, so a `backcount` of 1 takes the first related id. A count beyond the list
        // gives undefined, which `open` ignores.
        return open(program?.related_program_ids?.[message.backcount - 1]);
      case 'SHOW_INTRODUCTION':
        return setAsksForIntroduction(true);
    }
  };
  return (
    <>
      <PainGuideProgramWebView body={body} progress={record} onMessage={receive} />
      <ProgramIntroductionModal
        visible={isFocused && asksForIntroduction && !isSeen && !record.progress}
        onContinuePress={() => dispatch(setProgramIntroductionSeen(programId))}
        onDismissPress={() => {
          setAsksForIntroduction(false);
          rootNavigation.goBack({ navigation });
        }}
      />
    </>
  );
}

/** A page starts only with all of its progress: without it, its first save would wipe the user's answers. */
function Module({ programId, navigation, onClose }: Props & { readonly onClose: () => void }) {
  const dispatch = useAppDispatch();
  const [outcome, setOutcome] = useState<Outcome>();

  useEffect(() => {
    // A settled outcome stops here. Retrying sets it back to undefined, and that alone starts a
    // new load.
    if (outcome) return;
    let isWanted = true;
    const load = async (): Promise<Outcome> => {
      // Requested before the progress is awaited, so that both are under way at the same time.
      const page = dispatch(getProgramById(programId));
      const [progress, { body }] = await Promise.all([dispatch(loadProgress(programId)), page]);
      const isLocked = progress.program && !progress.program.available;
      // The loaded progress alone can't lock the module: `isStillLocked` is asked as well, and
      // only if both agree is the user turned away. If `available` is false but the second answer
      // is no, the module opens.
      if (isLocked && (await dispatch(isStillLocked(programId)))) return 'locked';
      return body ? { body, ...progress } : 'failed';
    };
    // Running out of time counts as a failure like any other. An answer that arrives after the
    // effect was cleaned up changes nothing.
    withTimeout(WAIT_LIMIT, load).then(
      (loaded) => isWanted && setOutcome(loaded),
      () => isWanted && setOutcome('failed'),
    );
    return () => {
      isWanted = false;
    };
  }, [dispatch, programId, outcome]);

  const title = PainGuide.text('pain_guide_program_title');
  // Both cases offer a way back, but only a failure offers a retry.
  if (outcome === 'failed' || outcome === 'locked') {
    const text = outcome === 'locked' ? 'locked_message' : 'retrieve_error_button';
    return (
      <ProblemFoundContainer
        showBackButton
        header={title}
        text={PainGuide.text(`pain_guide_program_${text}`)}
      >
        {outcome === 'failed' && <RetryButton onPress={() => setOutcome(undefined)} />}
      </ProblemFoundContainer>
    );
  }
  return (
    <GuideFrame withoutBack title={title} control={<HeaderIcon icon="close" onPress={onClose} />}>
      {outcome ? <OpenModule {...outcome} programId={programId} navigation={navigation} /> : <Spinner />}
    </GuideFrame>
  );
}

/** Shows the module that its route names. Each gets components of its own, so none can save under another's id. */
export function PainGuideProgramScreen({ navigation, route }: ScreenProps) {
  const isAllowed = useAppSelector(selectMaySeeGuide);
  // A route's parameter may be a number or, as from a link, a text. Both 12 and "12" become 12,
  // and so give the same key below.
  const programId = Number.parseInt(String(route.params?.program_id), 10);
  const close = () => {
    trackPainGuideProgram('back_pressed', programId);
    rootNavigation.goBack({ navigation });
  };
  // The header's close button gets the same function, so both ways out are tracked alike.
  useScreenBack(navigation, close);

  if (!isAllowed) return <AccessDenied header={PainGuide.text('pain_guide_program_title')} />;
  return <Module key={programId} programId={programId} navigation={navigation} onClose={close} />;
}
