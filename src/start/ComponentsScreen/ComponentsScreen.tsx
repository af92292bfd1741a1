/*
 * Lays out sample panels of the app's components on one scrolling screen. The table `panels`
 * drives it: each entry pairs a title with a component, and the screen wraps each in a
 * `DummyScreen`. A button in the header switches the theme, which redraws the panels in the other
 * palette.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Container, FrequencySelector, Header, HeaderIcon, Text, useThemeContext } from '@/shared/components';
import { ButtonsPanel } from './ButtonsPanel';
import { CardsPanel } from './CardsPanel';
import { ChoicesPanel } from './ChoicesPanel';
import { ColorsPanel } from './ColorsPanel';
import { DummyScreen } from './DummyScreen';
import { ElementsPanel } from './ElementsPanel';
import { FrequencyStatesPanel } from './FrequencyStatesPanel';
import { GlyphsPanel } from './GlyphsPanel';
import { InputsPanel } from './InputsPanel';
import { InputStatesPanel } from './InputStatesPanel';
import { ListsPanel } from './ListsPanel';
import { MessagesPanel } from './MessagesPanel';
import { MoreButtonsPanel } from './MoreButtonsPanel';
import { RowsPanel } from './RowsPanel';
import { ScreensPanel } from './ScreensPanel';
import { SectionDrawerPanel } from './SectionDrawerPanel';
import { SectionsPanel } from './SectionsPanel';
import { SeveritiesPanel } from './SeveritiesPanel';
import { SortableListPanel } from './SortableListPanel';
import { TextsPanel } from './TextsPanel';

/**
 * The panels appear in this order. A title is also the React key, so it must be unique. The
 * components are drawn without props, so a new one must manage without them.
 */
const panels: readonly (readonly [title: string, Panel: ComponentType])[] = [
  ['Buttons', ButtonsPanel],
  ['Inputs', InputsPanel],
  ['Texts', TextsPanel],
  ['Colors', ColorsPanel],
  ['Elements', ElementsPanel],
  ['Cards', CardsPanel],
  ['Section drawer', SectionDrawerPanel],
  ['Frequency selector', FrequencySelector],
  ['More buttons', MoreButtonsPanel],
  ['Input states', InputStatesPanel],
  ['Choices', ChoicesPanel],
  ['Lists', ListsPanel],
  ['Sortable list', SortableListPanel],
  ['Rows', RowsPanel],
  ['Frequencies', FrequencyStatesPanel],
  ['Messages', MessagesPanel],
  ['Severities', SeveritiesPanel],
  ['Whole screens', ScreensPanel],
  ['Sections', SectionsPanel],
  ['Glyphs', GlyphsPanel],
];

/**
 * Titles of the panels that get the `wide` flag. They must match the table letter for letter: a
 * title that is renamed only there would lose the flag without an error.
 */
const wide = new Set(['Sections', 'Glyphs']);

/** Everything the app is built from, side by side, for developers to look over. */
export function ComponentsScreen() {
  const { colors, theme, setColorTheme, setForceLight } = useThemeContext();
  const switchTheme = () => {
    // While light is forced, the choice has no effect on the screen, so the force is lifted first.
    setForceLight(false);
    // Goes by the choice and not by what is shown: when the phone is being followed, `theme` is
    // null and the first press chooses light. The provider stores the choice, so it outlasts this
    // screen.
    setColorTheme(theme === 'light' ? 'dark' : 'light');
  };
  return (
    <Container>
      <Header>
        <Text headerTitle>Debug Components</Text>
        <HeaderIcon icon="theme-light-dark" accessibilityLabel="Switch theme" onPress={switchTheme} />
      </Header>
      <ScrollView>
        <View style={[styles.panels, { backgroundColor: colors.defaultWindowBg }]}>
          {panels.map(([title, Panel]) => (
            <DummyScreen key={title} title={title} wide={wide.has(title)}>
              <Panel />
            </DummyScreen>
          ))}
        </View>
      </ScrollView>
    </Container>
  );
}

/**
 * The panels stand side by side and wrap to a new row when the window is too narrow.
 */
const styles = StyleSheet.create({
  panels: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingTop: 48 },
});
