/*
 * Shows one of four packaged texts inside the common page frame, beginning with a bordered draft
 * notice. The language picks a function from pages, the current labels are passed to it, and the
 * page name picks the sections from its result.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Content, Text, useThemeContext } from '@/shared/components';
import { Navigator } from '../texts';
import { currentLabels } from './labels';
import { PageFrame, type PageFrameProps } from './PageFrame';
import { pages } from './pages';

/**
 * The page names double as keys of the text object, so a new one needs an entry in every language.
 */
interface Props extends PageFrameProps {
  readonly page: 'userGuide' | 'faq' | 'eula' | 'privacyPolicy';
}

/** A page that comes with the app and opens without a network. */
export function PackagedPage({ page, ...frame }: Props) {
  const { colors } = useThemeContext();
  // The computed key takes just one page: for 'faq', sections is the faq array. Both calls happen
  // at each rendering, so the language and the labels are read together.
  const { draft, [page]: sections } = pages[Navigator.getLanguage()](currentLabels());
  return (
    <PageFrame {...frame}>
      {/* It holds no control, through which a keyboard could scroll it. */}
      <Content tabIndex={0} contentContainerStyle={styles.page}>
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
    </PageFrame>
  );
}

const { edgePadding, paddingBetweenElementsLarge } = designConstants.paddings;

/**
 * The column fills a narrow window and stops growing at 680. In one 1000 wide, 160 remain free on
 * either side. The padding lies within the 680.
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
