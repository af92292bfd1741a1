/*
 * Lists the medications of the intro state, each with a form of its own, beside a "None" choice
 * that is kept only in this component. Texts typed into the forms are collected through a shared
 * holder, and finishing has to take them all before the wizard may be marked as viewed. Going
 * back, by button or by system gesture, follows one path.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { leadToUnclearField } from '@/core/navigation/unclearFields';
import { trackTutorialScreen } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TypedTexts, useTypedTexts } from '@/core/typedTexts';
import {
  clearUnsyncMedications,
  updateUnsyncMedication,
  wizardSecondStepGoBack,
  wizardSecondStepViewed,
} from '@/modules/IntroState/actions';
import { clearTemporaryMedicationInfo } from '@/modules/MedsEditor/medicationBuffer';
import { ListSectionItem } from '@/shared/components';
import { wizardViewed } from '../actions';
import { Intro } from '../texts';
import { MedicationCollapsibleForm } from './MedicationCollapsibleForm';
import { questions, WizardStep } from './WizardStep';

const { page } = questions.medications;

/** Asks for the user's medications, and ends the wizard. */
export function IntroWizardSecondStepScene() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenProps['navigation']>();
  const route = useRoute();
  const medications = useAppSelector(({ intro }) => intro.medications);
  // Date.now is passed uncalled, so React runs it for the first render only and the moment stays
  // fixed. Calling it on each render would make later additions look older than the screen, and
  // new cards would start closed.
  const [mountingMoment] = useState(Date.now);
  // The forms below reach hold through the TypedTexts provider; takeAll then asks for what they
  // still hold.
  const { hold, takeAll } = useTypedTexts();
  const [noneSelected, setNoneSelected] = useState(false);
  // A medication from the search arrives ticked. Under "None" it would be handed over unseen.
  if (noneSelected && medications.some(({ checked }) => checked)) setNoneSelected(false);

  // Choosing "None" also clears the medications' selection, because the check above switches
  // "None" off again while one is ticked. Taking "None" away only flips the flag and brings no
  // earlier ticks back.
  const toggleNone = () => {
    if (!noneSelected) {
      trackTutorialScreen('click_none', page);
      void dispatch(clearUnsyncMedications());
    }
    setNoneSelected(!noneSelected);
  };
  const selectMedication = (id: number) => {
    trackTutorialScreen('click_select', page);
    void dispatch(updateUnsyncMedication(id));
  };
  // The buffer is emptied before the search opens, so details left from an earlier medication do
  // not carry over.
  const addNew = () => {
    dispatch(clearTemporaryMedicationInfo());
    rootNavigation.navigate('searchMedication');
  };
  // Texts still standing in the fields must be taken first, because marking the step as viewed can
  // remove this screen and its forms. If one cannot be taken, the user is led to that field and
  // neither action below is dispatched.
  const done = async () => {
    if (!(await takeAll())) {
      leadToUnclearField(route.key);
      return;
    }
    dispatch(wizardSecondStepViewed());
    void dispatch(wizardViewed());
  };
  // The store is told of the step back before the screen goes.
  const back = () => {
    trackTutorialScreen('click_back', page);
    dispatch(wizardSecondStepGoBack());
    navigation.goBack();
  };
  // Gives the system's back the same handling as the button, so the event and the state change are
  // not missed.
  useScreenBack(navigation, back);

  return (
    <WizardStep
      question="medications"
      count={medications.length}
      onBack={back}
      onAddNew={addNew}
      onDone={() => void done()}
    >
      <ListSectionItem
        noIcon
        checkbox
        label={Intro.text('medications_none_value_title')}
        secondaryLabel={Intro.text('medications_none_value_subtitle')}
        checked={noneSelected}
        onPress={toggleNone}
      />
      <TypedTexts value={hold}>
        {medications.map((medication) => (
          <MedicationCollapsibleForm
            key={medication.id}
            medication={medication}
            disabled={noneSelected}
            timeOfParentMounting={mountingMoment}
            toggleSelection={selectMedication}
          />
        ))}
      </TypedTexts>
    </WizardStep>
  );
}
