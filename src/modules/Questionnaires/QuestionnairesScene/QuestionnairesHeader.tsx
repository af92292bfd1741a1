/*
 * Shows the title and the way out: a back arrow while no questionnaire is selected, a close icon
 * while one is.
 */
import { formatString } from '@/core/catalogs/StringCatalog';
import { Header, HeaderIcon, Text } from '@/shared/components';
import { Questionnaires } from '../texts';
import type { Selection } from './useSteps';

interface Props {
  readonly selection: Selection | undefined;
  readonly onBackPressed: () => void;
  readonly onClosePressed: () => void;
}

function titleOf(selection: Selection | undefined): string {
  const plural = Questionnaires.text('questionnaires_plural_screen_header');
  if (!selection) return plural;
  const { entry, walk } = selection;
  // A questionnaire opened by itself is a walk of one, so there is no position to tell.
  if (walk.length === 1) return Questionnaires.text('questionnaires_screen_header');
  const position = Questionnaires.text('questionnaire_completed_out_of_text');
  // The second of five gives the numbers 2 and 5, on a line below the plural title. indexOf
  // compares by identity, so the entry must be the very object that the walk holds.
  return `${plural}\n${formatString(position, walk.indexOf(entry) + 1, walk.length)}`;
}

export function QuestionnairesHeader({ selection, onBackPressed, onClosePressed }: Props) {
  return (
    <Header>
      {!selection && <HeaderIcon back onPress={onBackPressed} />}
      <Text headerTitle>{titleOf(selection)}</Text>
      {selection && <HeaderIcon icon="close" iconType="MaterialIcons" onPress={onClosePressed} />}
    </Header>
  );
}
