import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { designConstants } from '../../../core/designConstants';
import type { RootState } from '../../../core/store/types';
import type { ContentBody } from '../../../shared/components/Content';
import { Counter } from '../../../shared/components/Counter';
import type { DatePickerHandle } from '../../../shared/components/DatePicker';
import { Section, SectionDrawer } from '../../../shared/components/SectionDrawer';
import { useThemeContext } from '../../../shared/components/theme';
import { getSectionHeader } from '../../Fields/display';
import { ListSectionCounter, NotesSectionCounter } from '../sections/counters';
import { ListSectionContent } from '../sections/ListSectionContent';
import { NotesSectionContent } from '../sections/NotesSectionContent';
import { Records } from '../texts';
import { ReflectionDay } from './ReflectionDay';
import { ReflectionSliderComponent } from './ReflectionSliderComponent';

/** The parts of a daily reflection. `onDrop` closes the editor and forgets what it holds. */
export function DailyReflectionDrawer({ onDrop }: { readonly onDrop: () => void }) {
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  const picker = useRef<DatePickerHandle>(null);
  const [body, setBody] = useState<ContentBody | null>(null);
  const [sliding, setSliding] = useState(false);

  const slider = (
    <ReflectionSliderComponent onChangeDate={() => picker.current?.onPressDate()} sliding={setSliding} />
  );
  return (
    <>
      <SectionDrawer scrollEnabled={!sliding} scrollRef={setBody}>
        {isTablet ? (
          <Section
            tag="reflection_score"
            header={getSectionHeader('daily_reflection')}
            secondary={getSectionHeader('daily_reflection', 'secondary')}
            severityMode="DailyReflection"
            counter={ReflectionScoreCounter}
            scroll={body}
            first
          >
            {slider}
          </Section>
        ) : (
          <View style={[styles.slider, { backgroundColor: colors.defaultBackground }]}>{slider}</View>
        )}
        <Section
          tag="meaningful_activities"
          header={Records.text('reflection_drawer_meaningful_activities_header_secondary')}
          secondary={Records.text('reflection_drawer_meaningful_activities_header')}
          counter={ListSectionCounter}
          scroll={body}
          first={!isTablet}
        >
          <ListSectionContent field="meaningful_activities" />
        </Section>
        <Section
          tag="reflection_notes"
          header={Records.text('reflection_drawer_notes_header_secondary')}
          secondary={Records.text('reflection_drawer_notes_header')}
          counter={NotesSectionCounter}
          scroll={body}
          last
        >
          <NotesSectionContent mode="dailyreflection" />
        </Section>
      </SectionDrawer>
      <ReflectionDay picker={picker} onDrop={onDrop} />
    </>
  );
}

function ReflectionScoreCounter() {
  const score = useSelector(({ records }: RootState) => records.current.reflection?.score ?? 0);
  return <Counter severityMode="DailyReflection" value={score * 10} />;
}

const styles = StyleSheet.create({ slider: { paddingVertical: 20 } });
