/*
 * Frames the medication list as an editor screen whose back and Apply buttons both simply go back:
 * the rows start their own edits and deletions, so no changes wait here to be saved or discarded.
 */
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { Meds } from '@/modules/Meds/texts';
import { EditorFrame } from '../parts/EditorFrame';
import { FormContent } from '../parts/FormContent';
import { MedicationListContainer } from './MedicationListContainer';

export function EditMedicationsListScene({ navigation }: ScreenProps) {
  const goBack = () => rootNavigation.goBack({ navigation });
  return (
    <EditorFrame
      title={Meds.text('edit_medications_list_header_title')}
      onBack={goBack}
      onTablet={{}}
      applyText={Meds.text('edit_medications_footer_apply_button')}
      onApply={goBack}
    >
      <FormContent>
        <MedicationListContainer />
      </FormContent>
    </EditorFrame>
  );
}
