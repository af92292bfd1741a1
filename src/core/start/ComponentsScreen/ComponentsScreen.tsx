/*
 * Lays out a gallery of interface panels below a header that holds a theme switch. The panels take
 * no props, so this screen merely wraps them in titled frames, and the order in the JSX is the
 * order on the page. What ties the parts together is the theme context: the switch changes it, and
 * whatever reads it is drawn again in the new colours. A ScrollView doesn't virtualise its
 * children, so the frames are all mounted as soon as the screen opens.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Container, Header, HeaderIcon, Text } from '../../../shared/components';
import { useThemeContext } from '../../../shared/components/theme';
import { ButtonsPanel } from './ButtonsPanel';
import { CardsPanel } from './CardsPanel';
import { ChoicesPanel } from './ChoicesPanel';
import { ColorsPanel } from './ColorsPanel';
import { DummyScreen } from './DummyScreen';
import { ElementsPanel } from './ElementsPanel';
import { FrequencyPanel } from './FrequencyPanel';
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
import { TextsPanel } from './TextsPanel';

/** Everything the app is built from, side by side, for developers to look over. */
export function ComponentsScreen() {
  const { colors, theme, setColorTheme, setForceLight } = useThemeContext();
  const switchTheme = () => {
    // The force-light flag is cleared together with the choice of a theme, so that a choice of
    // dark doesn't stand beside a flag that still asks for light.
    setForceLight(false);
    // Anything other than 'light' leads to 'light', so a third theme value could be left with this
    // switch but not reached.
    setColorTheme(theme === 'light' ? 'dark' : 'light');
  };
  // The header stands outside the ScrollView, which keeps the switch within reach while a panel
  // far down is compared in both themes.
  return (
    <Container>
      <Header>
        <Text headerTitle>Debug Components</Text>
        <HeaderIcon icon="theme-light-dark" accessibilityLabel="Switch theme" onPress={switchTheme} />
      </Header>
      <ScrollView>
        <View style={[styles.panels, { backgroundColor: colors.defaultWindowBg }]}>
          <DummyScreen title="Buttons">
            <ButtonsPanel />
          </DummyScreen>
          <DummyScreen title="Inputs">
            <InputsPanel />
          </DummyScreen>
          <DummyScreen title="Texts">
            <TextsPanel />
          </DummyScreen>
          <DummyScreen title="Colors">
            <ColorsPanel />
          </DummyScreen>
          <DummyScreen title="Elements">
            <ElementsPanel />
          </DummyScreen>
          <DummyScreen title="Cards">
            <CardsPanel />
          </DummyScreen>
          <DummyScreen title="Section drawer">
            <SectionDrawerPanel />
          </DummyScreen>
          <DummyScreen title="Frequency selector">
            <FrequencyPanel />
          </DummyScreen>
          <DummyScreen title="More buttons">
            <MoreButtonsPanel />
          </DummyScreen>
          <DummyScreen title="Input states">
            <InputStatesPanel />
          </DummyScreen>
          <DummyScreen title="Choices">
            <ChoicesPanel />
          </DummyScreen>
          <DummyScreen title="Lists">
            <ListsPanel />
          </DummyScreen>
          <DummyScreen title="Rows">
            <RowsPanel />
          </DummyScreen>
          <DummyScreen title="Sections">
            <SectionsPanel />
          </DummyScreen>
          <DummyScreen title="Frequencies">
            <FrequencyStatesPanel />
          </DummyScreen>
          <DummyScreen title="Messages">
            <MessagesPanel />
          </DummyScreen>
          <DummyScreen title="Severities">
            <SeveritiesPanel />
          </DummyScreen>
          <DummyScreen title="Whole screens">
            <ScreensPanel />
          </DummyScreen>
          <DummyScreen wide title="Glyphs">
            <GlyphsPanel />
          </DummyScreen>
        </View>
      </ScrollView>
    </Container>
  );
}

/**
 * Wrapping lets as many frames stand in a row as the width allows. The background colour is set
 * inline instead, because this sheet is built once on import and can't follow the theme.
 */
const styles = StyleSheet.create({
  panels: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingTop: 48 },
});
