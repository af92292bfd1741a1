/*
 * Ties each route name to the component that shows it and hands the whole table to the core, which
 * thereby needs no import of a feature to get its screens. The annotation with Screens has the
 * compiler check the names and components. Several names share one component: addMedication,
 * editMedication and searchMedication all open EditMedicationScene, and createRecord and
 * editRecord both open CreateRecordScene. A change to such a component therefore reaches all of
 * its routes, while a change to one entry here leaves the others as they are.
 */
import { registerScreens, type Screens } from '@/core/navigation/screens';
import { ForgotPasswordScene } from '@/modules/Auth/ForgotPasswordScene/ForgotPasswordScene';
import { LoginScene } from '@/modules/Auth/LoginScene/LoginScene';
import { SignUpScene } from '@/modules/Auth/SignUpScene/SignUpScene';
import { CustomizeHomeScreenScene } from '@/modules/Feed/CustomizeHomeScreen/CustomizeHomeScreenScene';
import { MainScreenContainer } from '@/modules/Feed/HomeScreen/MainScreenContainer';
import { AddFieldScene } from '@/modules/Fields/AddFieldScene/AddFieldScene';
import { EditListScene } from '@/modules/Fields/EditListScene/EditListScene';
import { OverlaysScene } from '@/modules/Filter/OverlayPicker/OverlaysScene';
import { IntroNavigator } from '@/modules/Intro/IntroNavigator';
import { NotificationsScene } from '@/modules/Intro/NotificationsScene/NotificationsScene';
import { EditMedicationListScene } from '@/modules/MedsEditor/EditMedicationListScene/EditMedicationListScene';
import { EditMedicationScene } from '@/modules/MedsEditor/EditMedicationScene/EditMedicationScene';
import { EditPainConditionScene } from '@/modules/MedsEditor/EditPainConditionScene/EditPainConditionScene';
import { EditMedicationsListScene } from '@/modules/MedsEditor/Lists/EditMedicationsListScene';
import { EditPainConditionsListScene } from '@/modules/MedsEditor/Lists/EditPainConditionsListScene';
import { SearchMedicationBrandScene } from '@/modules/MedsEditor/SearchScenes/SearchMedicationBrandScene';
import { SearchPainConditionScene } from '@/modules/MedsEditor/SearchScenes/SearchPainConditionScene';
import { ChangeEmailDialog } from '@/modules/MyProfile/Account/ChangeEmailDialog';
import { ChangePasswordDialog } from '@/modules/MyProfile/Account/ChangePasswordDialog';
import { MyProfileScene } from '@/modules/MyProfile/MyProfileScene/MyProfileScene';
import { SubscriptionSettingsScene } from '@/modules/MyProfile/Subscriptions/SubscriptionSettingsScene';
import { ContactUsScene } from '@/modules/Navigator/contact/ContactUsScene';
import { EULAScene, FAQScene, PrivacyPolicyScene, UserGuideScene } from '@/modules/Navigator/help/scenes';
import { LogoutScene } from '@/modules/Navigator/logout/LogoutScene';
import { MenuScene } from '@/modules/Navigator/menu/MenuScene';
import { PainGuideContentScreen } from '@/modules/PainGuide/Article/PainGuideContentScreen';
import { PainGuideHomeScreen } from '@/modules/PainGuide/Home/PainGuideHomeScreen';
import { PainGuideBookmarkedContentScreen } from '@/modules/PainGuide/PainGuideBookmarkedContentScreen';
import { PainGuideCategoriesScreen } from '@/modules/PainGuide/PainGuideCategoriesScreen';
import { PainGuideProgramScreen } from '@/modules/PainGuide/Program/PainGuideProgramScreen';
import { QuestionnariesScene } from '@/modules/Questionnaires/QuestionnairesScene/QuestionnariesScene';
import { CreateRecordScene } from '@/modules/Records/CreateRecordScene/CreateRecordScene';
import { CreateReflectionScene } from '@/modules/Records/CreateReflectionScene/CreateReflectionScene';
import { CreateReportScene } from '@/modules/Report/CreateReportScene/CreateReportScene';
import { DownloadReportScene } from '@/modules/Report/DownloadReportScene/DownloadReportScene';
import { ReportsScene } from '@/modules/Report/ReportsScene/ReportsScene';
import { ResultsWrapperContainer } from '@/modules/Results/ResultsWrapperContainer';
import { EditReminder } from '@/modules/Settings/EditReminder/EditReminder';
import { SettingsScene } from '@/modules/Settings/SettingsScene/SettingsScene';
import { ComponentsScreen } from './ComponentsScreen/ComponentsScreen';

/** Every screen of the app by its route name. */
const screens: Screens = {
  addField: AddFieldScene,
  addMedication: EditMedicationScene,
  addPainCondition: EditPainConditionScene,
  changeEmail: ChangeEmailDialog,
  changePassword: ChangePasswordDialog,
  components: ComponentsScreen,
  contactUs: ContactUsScene,
  createRecord: CreateRecordScene,
  createReflection: CreateReflectionScene,
  createReport: CreateReportScene,
  customizeHomeScreen: CustomizeHomeScreenScene,
  downloadReport: DownloadReportScene,
  downloadReportOld: DownloadReportScene,
  editFactorMedicationsList: EditMedicationListScene,
  editMedication: EditMedicationScene,
  editMedicationsList: EditMedicationsListScene,
  editPainCondition: EditPainConditionScene,
  editPainConditionsList: EditPainConditionsListScene,
  editRecord: CreateRecordScene,
  editReflection: CreateReflectionScene,
  editReminder: EditReminder,
  editList: EditListScene,
  eulaFrame: EULAScene,
  faq: FAQScene,
  'forgot-password': ForgotPasswordScene,
  intro: IntroNavigator,
  login: LoginScene,
  login143: LoginScene,
  logout: LogoutScene,
  main: MainScreenContainer,
  menu: MenuScene,
  menuTab: MenuScene,
  myProfile: MyProfileScene,
  notifications: NotificationsScene,
  painGuideBookmarked: PainGuideBookmarkedContentScreen,
  painGuideCategories: PainGuideCategoriesScreen,
  painGuideContent: PainGuideContentScreen,
  painGuideHome: PainGuideHomeScreen,
  painGuideProgram: PainGuideProgramScreen,
  privacyPolicy: PrivacyPolicyScene,
  questionnaires: QuestionnariesScene,
  register: SignUpScene,
  reportOverlays: OverlaysScene,
  reports: ReportsScene,
  results: ResultsWrapperContainer,
  searchMedication: EditMedicationScene,
  searchMedicationBrand: SearchMedicationBrandScene,
  searchPainCondition: SearchPainConditionScene,
  settings: SettingsScene,
  subscriptionSettings: SubscriptionSettingsScene,
  userGuide: UserGuideScene,
};

// Runs as a side effect when this module is first evaluated. Nothing is exported, so whoever
// starts the app has to import the module for its effect alone, and before a navigator needs a
// component. All imports above are evaluated before this line, so a scene's module must not ask
// for a registered screen while it is loading; it can do so once it renders. For the same reason
// an error thrown while one scene's module loads keeps the whole table from being registered.
registerScreens(screens);
