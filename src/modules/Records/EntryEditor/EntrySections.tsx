import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { getSectionHeader } from '@/modules/Fields/display';
import {
  type ContentBody,
  Section,
  SectionDrawer,
  type SectionProps,
  type SeverityMode,
  useThemeContext,
} from '@/shared/components';
import { Records } from '../texts';

type TextKey = Parameters<typeof Records.text>[0];

/** The main line of a section asks; the small one under it names the section. */
export interface EntrySection {
  readonly tag: string;
  readonly header: TextKey;
  readonly secondary: TextKey;
  readonly counter: SectionProps['counter'];
  readonly content: ReactElement<object>;
}

interface Props {
  /** The slider's section on tablets; phones show the slider alone, above the others. */
  readonly slider: Pick<EntrySection, 'tag' | 'counter'> & {
    readonly title: 'severity' | 'daily_reflection';
    readonly mode: SeverityMode;
  };
  /** Gets a callback that reports dragging, so that the page doesn't scroll meanwhile. */
  readonly renderSlider: (sliding: (flag: boolean) => void) => ReactElement<object>;
  readonly sections: readonly EntrySection[];
}

/** What an entry consists of, from its slider to the notes. */
export function EntrySections({ slider, renderSlider, sections }: Props) {
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  const [body, setBody] = useState<ContentBody | null>(null);
  const [sliding, setSliding] = useState(false);
  return (
    <SectionDrawer scrollEnabled={!sliding} scrollRef={setBody}>
      {isTablet ? (
        <Section
          tag={slider.tag}
          header={getSectionHeader(slider.title)}
          secondary={getSectionHeader(slider.title, 'secondary')}
          severityMode={slider.mode}
          counter={slider.counter}
          scroll={body}
          first
        >
          {renderSlider(setSliding)}
        </Section>
      ) : (
        <View style={[styles.slider, { backgroundColor: colors.defaultBackground }]}>
          {renderSlider(setSliding)}
        </View>
      )}
      {sections.map(({ tag, header, secondary, counter, content }, index) => (
        <Section
          key={tag}
          tag={tag}
          header={Records.text(header)}
          secondary={Records.text(secondary)}
          counter={counter}
          scroll={body}
          first={index === 0 && !isTablet}
          last={index === sections.length - 1}
        >
          {content}
        </Section>
      ))}
    </SectionDrawer>
  );
}

const styles = StyleSheet.create({ slider: { paddingVertical: 20 } });
