import { AddFieldScene } from '../../modules/Fields/AddFieldScene/AddFieldScene';
import { EditListScene } from '../../modules/Fields/EditListScene/EditListScene';
import { ContactUsScene } from '../../modules/Navigator/contact/ContactUsScene';
import { FirstScreen } from '../../modules/Navigator/FirstScreen';
import { EULAScene, FAQScene, PrivacyPolicyScene, UserGuideScene } from '../../modules/Navigator/help/scenes';
import { MenuScene } from '../../modules/Navigator/menu/MenuScene';
import { ResultsWrapperContainer } from '../../modules/Records/ResultsScene/ResultsWrapperContainer';
import { CreateRecordScene } from '../../modules/Records/CreateRecordScene/CreateRecordScene';
import { registerScreens, type Screens } from '../navigation/screens';

/**
 * Every screen of the app by its route name. A route without a line here doesn't exist: no control leads there,
 * and a link to it changes nothing.
 */
const screens: Screens = {
  addField: AddFieldScene,
  contactUs: ContactUsScene,
  createRecord: CreateRecordScene,
  editRecord: CreateRecordScene,
  editList: EditListScene,
  eulaFrame: EULAScene,
  faq: FAQScene,
  main: FirstScreen,
  menu: MenuScene,
  menuTab: MenuScene,
  privacyPolicy: PrivacyPolicyScene,
  results: ResultsWrapperContainer,
  userGuide: UserGuideScene,
};

registerScreens(screens);
