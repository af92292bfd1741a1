/*
 * Draws the general settings: theme, language, app version and, except on tablets, the way to the
 * home screen's customization. Theme and language share ChoiceRow, which shows the current choice
 * and passes a picked id back. The theme goes to the theme context, while the language goes
 * through the store and comes back down as a prop.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackLanguageChange } from '@/core/reporting/tracking';
import { useAppDispatch } from '@/core/store/hooks';
import { performFilter } from '@/modules/Filter/actions';
import { deviceFacts } from '@/platform/deviceFacts';
import { Icon, Select, Text, useThemeContext } from '@/shared/components';
import type { LanguageSetting } from '../model';
import { setLanguage } from '../operations';
import { Settings } from '../texts';
import { SectionLabel, SettingsSceneRow } from './SettingsSceneRow';

/**
 * The language comes from the parent, which also compares it with the one it started with to
 * decide how to leave the scene.
 */
export function GeneralSection({ language }: { readonly language: LanguageSetting }) {
  const { colors } = useThemeContext();
  return (
    <>
      <SectionLabel text={Settings.text('settings_scene_general_title')} />
      <DarkModeRow />
      <LanguageRow language={language} />
      <SettingsSceneRow icon="information-outline" title={Settings.text('settings_scene_version_label')}>
        <Text textSecondary right>
          {Settings.formatString(
            Settings.text('settings_scene_app_version_bottom_label'),
            deviceFacts.appVersion,
          )}
        </Text>
      </SettingsSceneRow>
      {!designConstants.isTablet() && (
        <SettingsSceneRow
          icon="edit-road"
          iconType="MaterialIcons"
          title={Settings.text('customize_home_screen_title')}
          onPress={() =>
            rootNavigation.navigate('common', { screen: 'customizeHomeScreen', params: { from: 'settings' } })
          }
        >
          <Icon name="chevron-right" color={colors.textSecondary} />
        </SettingsSceneRow>
      )}
    </>
  );
}

/**
 * Each id is also the ending of a text key, so a new theme here needs a matching
 * settings_scene_dark_mode_item_ text.
 */
const themes = ['default', 'dark', 'light'] as const;

/**
 * The context holds null when no theme is chosen, but the list needs an id for that entry. So null
 * is shown as 'default', and picking 'default' is turned back into null; 'dark' and 'light' pass
 * unchanged.
 */
function DarkModeRow() {
  const { theme, setColorTheme } = useThemeContext();
  return (
    <ChoiceRow
      icon="theme-light-dark"
      title={Settings.text('settings_scene_dark_mode_item')}
      items={themes.map((id) => ({ id, text: Settings.text(`settings_scene_dark_mode_item_${id}`) }))}
      chosen={theme ?? 'default'}
      onChoose={(id) => setColorTheme(id === 'default' ? null : id)}
    />
  );
}

function LanguageRow({ language }: { readonly language: LanguageSetting }) {
  const dispatch = useAppDispatch();
  // The entry 'default' comes first and is not one of the available languages, so it has to be
  // added by hand. Each id also completes a settings_scene_language_ text key.
  const ids: LanguageSetting[] = ['default', ...Settings.getAvailableLanguages()];
  const selectLanguage = (id: LanguageSetting) => {
    trackLanguageChange(id);
    // The language is set before the filter runs again, because the new results take their names
    // from the language then in force. In the reverse order they could keep the old names.
    dispatch(setLanguage(id));
    // The results hold the names of list values.
    dispatch(performFilter());
  };
  return (
    <ChoiceRow
      icon="translate"
      title={Settings.text('settings_scene_language_picker_title')}
      items={ids.map((id) => ({ id, text: Settings.text(`settings_scene_language_${id}`) }))}
      chosen={language}
      onChoose={selectLanguage}
    />
  );
}

/**
 * Id ties the three uses together: the items, the chosen one and the callback share one union of
 * strings, so onChoose needs no cast.
 */
interface ChoiceProps<Id> {
  readonly icon: string;
  readonly title: string;
  readonly items: readonly { readonly id: Id; readonly text: string }[];
  /**
   * Should equal the id of one item; if none matches, the row shows no text for the choice.
   */
  readonly chosen: Id;
  readonly onChoose: (id: Id) => void;
}

/** The whole row opens the list: the choice at its end alone would be a small target. */
function ChoiceRow<Id extends string>({ icon, title, items, chosen, onChoose }: ChoiceProps<Id>) {
  const { colors } = useThemeContext();
  // The row inside gets no onPress, so it draws a plain view and leaves the press to Select. It
  // also keeps the chosen text visible to screen readers, which a pressable row would hide.
  return (
    <Select label={title} items={items} selectedId={chosen} onItemPress={onChoose}>
      <SettingsSceneRow icon={icon} title={title}>
        <View style={styles.choice}>
          <Text right style={styles.chosen}>
            {items.find(({ id }) => id === chosen)?.text}
          </Text>
          <Icon name="menu-down" size={20} color={colors.textPrimary} />
        </View>
      </SettingsSceneRow>
    </Select>
  );
}

/**
 * The chosen text may shrink, so a long name gives way to the arrow beside it.
 */
const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center' },
  chosen: { flexShrink: 1 },
});
