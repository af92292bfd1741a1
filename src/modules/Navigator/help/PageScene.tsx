/*
 * Lays out a page with a back control and title in the header, and below them a bordered notice
 * followed by titled sections in one centred column. The caller supplies the title and the way
 * back, so the scene itself knows nothing of the navigation.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '../../../core/designConstants';
import { Container } from '../../../shared/components/Container';
import { Content } from '../../../shared/components/Content';
import { Header } from '../../../shared/components/Header';
import { HeaderIcon } from '../../../shared/components/HeaderIcon';
import { Text } from '../../../shared/components/Text';
import { useThemeContext } from '../../../shared/components/theme';
import { Navigator } from '../texts';
import { pages } from './pages';

/**
 * The page is one of four keys, and the header is passed separately, so the caller must keep the
 * two matching.
 */
interface Props {
  readonly page: 'userGuide' | 'faq' | 'eula' | 'privacyPolicy';
  readonly header: string;
  readonly onBack: () => void;
}

export function PageScene({ page, header, onBack }: Props) {
  // Only the colours vary with the theme; they are merged into the static styles during rendering.
  const { colors } = useThemeContext();
  const { draft, [page]: sections } = pages[Navigator.getLanguage()];
  return (
    <Container fullHeight style={{ backgroundColor: colors.pageBackground }}>
      <Header>
        <HeaderIcon back onPress={onBack} />
        <Text headerTitle>{header}</Text>
      </Header>
      <Content contentContainerStyle={styles.page}>
        <Text medium textSecondary style={[styles.draft, { borderColor: colors.cardBorder }]}>
          {draft}
        </Text>
        {sections.map(({ title, text }) => (
          <View key={title} style={styles.section}>
            <Text large bold role="heading">
              {title}
            </Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </Content>
    </Container>
  );
}

const { edgePadding, paddingBetweenElementsLarge } = designConstants.paddings;

/**
 * The gaps separate the notice and the sections, so neither needs margins and none is left over at
 * the ends. Within a section, 4 keeps the title closer to its text. Since width is 100%, the
 * column shrinks with the window below 680.
 */
const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 680,
    alignSelf: 'center',
    padding: edgePadding,
    gap: paddingBetweenElementsLarge,
  },
  draft: { padding: 12, borderWidth: 1, borderRadius: 8, lineHeight: 20 },
  section: { gap: 4 },
  text: { lineHeight: 24 },
});
