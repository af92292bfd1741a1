import { createContext, type PropsWithChildren, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { Records } from '@/modules/Records/texts';
import { CardItemWide, Text } from '@/shared/components';
import { Coverage } from '../Coverage';
import type { ParserSection, SectionId } from '../model';

/** The section whose bar is being explained. The tab holds it, because scrolling ends the explanation. */
export const ExplainedSection = createContext<readonly [SectionId | undefined, (id?: SectionId) => void]>([
  undefined,
  () => undefined,
]);

interface Props extends PropsWithChildren {
  readonly header: string;
  /** Without it the card is a plain frame. */
  readonly data?: ParserSection;
}

/** The frame of every card. For a section it tells how many records the content rests on, or that none do. */
export function InsightsSection({ header, data, children }: Props) {
  return (
    <CardItemWide title={header} titleStyle={styles.title}>
      {data?.items.length === 0 ? (
        <Text medium center gray style={styles.empty}>
          {Records.text('insights_tab_nothing_to_show_text')}
        </Text>
      ) : (
        <>
          {data && <SectionCoverage header={header} data={data} />}
          {children}
        </>
      )}
    </CardItemWide>
  );
}

function SectionCoverage({ header, data }: Required<Pick<Props, 'header' | 'data'>>) {
  const [explained, explain] = useContext(ExplainedSection);
  const { percent, denominator } = data.representative_bar;
  const template = Records.text(
    data.id === 'meaningful_activities'
      ? 'insights_tab_meaningful_activities_tool_tip'
      : 'insights_tab_tool_tip',
  );
  return (
    <Coverage
      percent={percent}
      explanation={Records.formatString(template, percent, denominator, header)}
      isExplained={explained === data.id}
      onToggle={() => explain(explained === data.id ? undefined : data.id)}
    />
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, marginTop: 20 },
  empty: { padding: 20 },
});
