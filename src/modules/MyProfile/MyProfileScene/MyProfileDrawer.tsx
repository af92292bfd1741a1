/*
 * Lays out the profile as a drawer of sections. With an account it runs from the avatar through
 * account, pain conditions, medications and personal details to the logout; without one it keeps
 * the two lists and ends in an offer to log in. The sections share one scroll body, which the
 * drawer hands over once it exists. Saving and logging out are left to the owner of the drawer.
 */
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackButtonPress } from '@/core/reporting/tracking';
import { MedicationListContainer } from '@/modules/MedsEditor/Lists/MedicationListContainer';
import { PainConditionListContainer } from '@/modules/MedsEditor/Lists/PainConditionListContainer';
import { Profile } from '@/modules/Profile/texts';
import {
  Button,
  type ContentBody,
  Icon,
  Section,
  SectionDrawer,
  Text,
  TouchableNative,
  useThemeContext,
} from '@/shared/components';
import { AboutMeSectionContent } from '../AboutMe/AboutMeSectionContent';
import { AccountInformation } from '../Account/AccountInformation';
import { AvatarArea } from '../Avatar/AvatarArea';
import { TitledSectionBody } from '../TitledSectionBody';
import { MedicationListCounter, PainConditionsCounter } from './counters';

interface Props {
  /**
   * Also chooses the tags of the two lists, such as `pain_conditions` or `offline_conditions`, so
   * a section selected in one form has no namesake in the other.
   */
  readonly loggedIn: boolean;
  /**
   * The drawer does not log out by itself, so the owner can settle unsaved edits before the
   * session ends.
   */
  readonly onLogoutPressed: () => void;
}

/** Without an account there are only the two lists, and the way to the log-in. */
export function MyProfileDrawer({ loggedIn, onLogoutPressed }: Props) {
  // State and not a ref, because the sections need another render to receive the body. It is
  // undefined in the first one.
  const [scroll, setScroll] = useState<ContentBody>();
  // Exactly one section is marked as `first`: the account with a user, the pain conditions without
  // one.
  return (
    // A section kept in the route would select nothing after a log-in or a logout.
    <SectionDrawer disableSectionParams hideNextSectionButton={loggedIn} scrollRef={setScroll}>
      {loggedIn && (
        <Block directRender>
          <AvatarArea />
        </Block>
      )}
      {loggedIn && (
        <Section first tag="account_information" header={Profile.text('account_management')} scroll={scroll}>
          <AccountInformation />
        </Section>
      )}
      <Section
        first={!loggedIn}
        tag={loggedIn ? 'pain_conditions' : 'offline_conditions'}
        header={Profile.text('my_profile_pain_conditions_section_header')}
        counter={PainConditionsCounter}
        scroll={scroll}
      >
        <TitledSectionBody title={Profile.text('my_profile_pain_conditions_section_header')}>
          <PainConditionListContainer />
        </TitledSectionBody>
      </Section>
      <Section
        tag={loggedIn ? 'medications' : 'offline_medications'}
        header={Profile.text('my_profile_medications_section_header')}
        counter={MedicationListCounter}
        scroll={scroll}
      >
        <TitledSectionBody title={Profile.text('my_profile_medications_section_header')}>
          <MedicationListContainer />
        </TitledSectionBody>
      </Section>
      {loggedIn && (
        <Section tag="about_me" header={Profile.text('my_profile_about_me_section_header')} scroll={scroll}>
          <AboutMeSectionContent />
        </Section>
      )}
      <Block directRender>{loggedIn ? <LogoutRow onPress={onLogoutPressed} /> : <LoginOffer />}</Block>
    </SectionDrawer>
  );
}

/** The drawer draws a child with `directRender` as it is, also in a tablet's list of headers. */
function Block({ children }: PropsWithChildren<{ readonly directRender: true }>) {
  // The prop is not read here, as it is meant for the drawer, which sees it on the element. Its
  // type allows only `true`, so a block without it does not compile.
  return children;
}

function LogoutRow({ onPress }: { readonly onPress: () => void }) {
  const { colors } = useThemeContext();
  const press = () => {
    // Reported before the callback, so the press counts even when the user then decides to stay.
    trackButtonPress('Button logout');
    onPress();
  };
  return (
    <View style={[styles.end, { backgroundColor: colors.defaultBackground }]}>
      <TouchableNative onPress={press} style={[styles.logout, { borderColor: colors.cardBorder }]}>
        <Text style={styles.logoutText}>{Profile.text('my_profile_logout_button_text')}</Text>
        <Icon type="MaterialIcons" name="power-settings-new" color={colors.textSecondary} />
      </TouchableNative>
    </View>
  );
}

/**
 * Takes the place of the logout row when nobody is signed in. It navigates from the root, so the
 * drawer needs no navigation prop.
 */
function LoginOffer() {
  const { colors } = useThemeContext();
  return (
    <View style={[styles.end, styles.offer, { backgroundColor: colors.defaultBackground }]}>
      <Text large bold center>
        {Profile.text('my_profile_login_button_header')}
      </Text>
      <Button
        primary
        tag="login"
        text={Profile.text('my_profile_login_button_text')}
        onPress={() => rootNavigation.navigate('auth', { screen: 'login' })}
        style={styles.login}
      />
    </View>
  );
}

const { edgePadding } = designConstants.paddings;
const radius = designConstants.drawerRadius;

/**
 * The block at the end rounds the lower corners by the same radius that the avatar's area uses for
 * the upper ones, so the drawer looks like one card. In the log-in offer the paddings of 30 above
 * and 20 below replace those of `end`, while the 10 at the sides remains.
 */
const styles = StyleSheet.create({
  end: { padding: 10, paddingTop: 5, borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  logout: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: edgePadding,
    borderWidth: 1,
    borderRadius: 4,
  },
  logoutText: { flex: 1 },
  offer: { paddingTop: 30, paddingBottom: 20, rowGap: edgePadding },
  login: { minHeight: 44 },
});
