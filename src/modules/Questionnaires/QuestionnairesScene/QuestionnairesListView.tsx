/*
 * Shows the questionnaires by section below a summary. While something is due, the summary holds a
 * progress bar, the same count in words and a button to start answering; otherwise one text takes
 * its place. The entries arrive through the sections, while the partial answers and the number
 * still to be completed come from the store.
 */
import { StyleSheet, View } from 'react-native';
import { formatString } from '@/core/catalogs/StringCatalog';
import { designConstants } from '@/core/designConstants';
import { useAppSelector } from '@/core/store/hooks';
import { Button, Content, Text } from '@/shared/components';
import { isCompleted, isDue, progressOf, type QuestionnaireEntry, type QuestionnaireSection } from '../model';
import { allEntries } from '../sections';
import { Questionnaires } from '../texts';
import { QuestionnaireRow } from './QuestionnaireRow';
import { QuestionnairesProgressBar } from './QuestionnairesProgressBar';

interface Props {
  readonly sections: readonly QuestionnaireSection[];
  readonly onQuestionnaireSelected: (entry: QuestionnaireEntry) => void;
  readonly onEnterResponsesPress: () => void;
}

export function QuestionnairesListView({ sections, onQuestionnaireSelected, onEnterResponsesPress }: Props) {
  // Partial answers are kept apart from the entries. A row for which progressOf finds some is
  // shown as INCOMPLETE instead of with the status of its entry.
  const { incompleteQuestionnaires, questionnairesToBeCompleted } = useAppSelector(
    ({ questionnaires }) => questionnaires,
  );
  const entries = allEntries(sections);
  // Completed entries are counted from the list, while the store supplies the number of open ones.
  // With 2 completed and 3 to be completed, the bar and the text both say 2 of 5.
  const completed = entries.filter(isCompleted).length;
  const total = completed + questionnairesToBeCompleted;
  // Looks through every section of the same institution, not just the one given. A section with
  // nothing due therefore keeps its heading out of gray as long as another one of that institution
  // has something due.
  const asksForSomething = ({ institution_id }: QuestionnaireSection) =>
    allEntries(sections.filter((section) => section.institution_id === institution_id)).some(isDue);

  return (
    <Content contentContainerStyle={styles.list}>
      {entries.some(isDue) ? (
        <View style={styles.summary}>
          <Text center>{Questionnaires.text('questionnaire_completed_text')}</Text>
          <QuestionnairesProgressBar questionnairesCompleted={completed} questionnairesTotal={total} />
          <Text center>
            {formatString(Questionnaires.text('questionnaire_completed_out_of_text'), completed, total)}
          </Text>
          <Button
            primary
            text={Questionnaires.text('questionnaire_enter_responses_button')}
            style={styles.button}
            onPress={onEnterResponsesPress}
          />
        </View>
      ) : (
        <Text large center style={styles.summary}>
          {Questionnaires.text('questionnaire_empty_text')}
        </Text>
      )}
      {sections.map((section, sectionIndex) => (
        <View key={sectionIndex} style={styles.section}>
          <Text large center role="heading" aria-level={2} gray={!asksForSomething(section)}>
            {section.title}
          </Text>
          {section.questionnaires.map((entry, index) => (
            <QuestionnaireRow
              key={index}
              entry={entry}
              status={progressOf(entry, incompleteQuestionnaires) ? 'INCOMPLETE' : entry.status}
              onPress={() => onQuestionnaireSelected(entry)}
            />
          ))}
        </View>
      ))}
    </Content>
  );
}

const { maxFormWidth, paddings } = designConstants;

/**
 * On a wide window the column stops growing at maxFormWidth and stays centered.
 */
const styles = StyleSheet.create({
  list: {
    width: '100%',
    maxWidth: maxFormWidth,
    alignSelf: 'center',
    padding: paddings.edgePadding,
    gap: 28,
  },
  summary: { alignItems: 'center', gap: paddings.paddingBetweenElementsMedium, marginTop: 8 },
  button: { minWidth: 200, alignSelf: 'center' },
  section: { gap: 12 },
});
