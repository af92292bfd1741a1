/*
 * Lays out one page of the wizard: a header with the login link, the question with its answers, a
 * link to add a new answer, and the footer button. The question's name picks the analytics page
 * and builds most of the text keys, while the caller supplies the answers and what the buttons do.
 * When the number of answers changes, the page scrolls to the top, where a new one stands.
 */
import { type PropsWithChildren, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackTutorialScreen } from '@/core/reporting/tracking';
import {
  Container,
  Content,
  type ContentHandle,
  FooterButton,
  Header,
  HeaderIcon,
  Text,
  TextButton,
  TextTooltip,
  useThemeContext,
} from '@/shared/components';
import { Intro } from '../texts';

/** Each question's page in the analytics, and the texts whose keys don't follow from its name. */
export const questions = {
  pain_conditions: {
    page: 2,
    logIn: 'pain_conditions_login_button',
    footer: 'pain_conditions_next_footer_button',
  },
  medications: { page: 3, logIn: 'medications_login', footer: 'medications_get_started_footer_button' },
} as const;

interface Props extends PropsWithChildren {
  /**
   * Also the start of the text keys: 'medications' leads to 'medications_title' and
   * 'medications_add_new_button'. A further question therefore needs an entry in questions and
   * texts under these keys.
   */
  readonly question: keyof typeof questions;
  /** How many answers are on offer. */
  readonly count: number;
  /**
   * Without it the header shows no back button.
   */
  readonly onBack?: () => void;
  readonly onAddNew: () => void;
  readonly onDone: () => void;
}

/** Time for the search to close and the longer list to be laid out. */
const scrollDelay = 300;

/** What the search adds stands first in the list, and the link to the search last. */
function useScrollToNewAnswer(count: number) {
  const content = useRef<ContentHandle>(null);
  // Holds the count that was last dealt with. It is a ref because changing it must not cause
  // another render.
  const shownCount = useRef(count);
  useEffect(() => {
    // On mounting, both counts are equal, so a page that opens with 5 answers doesn't scroll.
    // Going from 5 to 6 does.
    if (count === shownCount.current) return;
    shownCount.current = count;
    const timer = setTimeout(() => content.current?.componentRef?.scrollContentTo({ y: 0 }), scrollDelay);
    // A further change within the delay, or leaving the page, cancels the waiting scroll. Two
    // quick additions thus end in one scroll, timed from the second.
    return () => clearTimeout(timer);
  }, [count]);
  return content;
}

/** One question of the wizard; its children are the answers to tick. None has to be ticked. */
export function WizardStep({ question, count, onBack, onAddNew, onDone, children }: Props) {
  const { colors } = useThemeContext();
  const content = useScrollToNewAnswer(count);
  const { page, logIn, footer } = questions[question];
  // Builds a press handler that reports the action with the question's page, such as 2 for
  // pain_conditions, and then acts. The report comes first because the action may lead away from
  // this page. The back button isn't wrapped, so going back isn't reported here.
  const tracked = (action: Parameters<typeof trackTutorialScreen>[0], act: () => void) => () => {
    trackTutorialScreen(action, page);
    act();
  };

  return (
    <Container style={{ backgroundColor: colors.defaultBackground }}>
      <Header transparent style={styles.header}>
        {onBack && <HeaderIcon back blue onPress={onBack} />}
        <View style={styles.gap} />
        <TextButton
          gray
          text={Intro.text(logIn)}
          onPress={tracked('click_login', () => rootNavigation.navigate('login'))}
          style={styles.logIn}
        />
      </Header>
      <Content ref={content} defaultPadding contentContainerStyle={styles.content}>
        <View style={styles.column}>
          <Text headerSmall darkGray>
            {Intro.text(`${question}_personalise_experience_label`)}
          </Text>
          <Text headerSmall blue fontWeight="500" role="heading" style={styles.title}>
            {Intro.text(`${question}_title`)}
          </Text>
          {children}
          <TextTooltip
            secondaryText={Intro.text(`${question}_add_new_button_label`)}
            touchableText={Intro.text(`${question}_add_new_button`)}
            onPress={tracked('click_add_new', onAddNew)}
            style={styles.addNew}
          />
        </View>
      </Content>
      <FooterButton text={Intro.text(footer)} onPress={tracked('click_ok', onDone)} />
    </Container>
  );
}

const { paddings } = designConstants;

const styles = StyleSheet.create({
  header: { paddingRight: paddings.headerHorizontalPadding },
  gap: { flex: 1 },
  logIn: { paddingHorizontal: paddings.edgePadding },
  content: { paddingTop: 0, paddingBottom: paddings.paddingBetweenElementsMedium },
  column: { alignSelf: 'center', width: '100%', maxWidth: 400 },
  title: { marginVertical: paddings.edgePadding },
  addNew: { marginTop: paddings.paddingBetweenElementsSmall },
});
