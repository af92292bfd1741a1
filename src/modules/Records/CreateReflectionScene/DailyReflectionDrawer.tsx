/*
 * Lays out the daily reflection editor: a score slider, a section for activities and one for
 * notes, followed by the part that deals with the day. The slider and the day are siblings that
 * share a ref, so pressing the date in the one reaches the picker of the other.
 */
import { useRef } from 'react';
import type { DatePickerHandle } from '@/shared/components';
import { type EntrySection, EntrySections } from '../EntryEditor/EntrySections';
import { ListSectionCounter, NotesSectionCounter, ReflectionScoreCounter } from '../sections/counters';
import { ListSectionContent } from '../sections/ListSectionContent';
import { NotesSectionContent } from '../sections/NotesSectionContent';
import { ReflectionDay } from './ReflectionDay';
import { ReflectionSliderComponent } from './ReflectionSliderComponent';

const slider = {
  tag: 'reflection_score',
  title: 'daily_reflection',
  mode: 'DailyReflection',
  counter: ReflectionScoreCounter,
} as const;

/**
 * Built once at module level, so the content elements stay the same objects across renders.
 */
const sections: readonly EntrySection[] = [
  {
    tag: 'meaningful_activities',
    header: 'reflection_drawer_meaningful_activities_header_secondary',
    secondary: 'reflection_drawer_meaningful_activities_header',
    counter: ListSectionCounter,
    content: <ListSectionContent field="meaningful_activities" />,
  },
  {
    tag: 'reflection_notes',
    header: 'reflection_drawer_notes_header_secondary',
    secondary: 'reflection_drawer_notes_header',
    counter: NotesSectionCounter,
    content: <NotesSectionContent mode="dailyreflection" />,
  },
];

/** The parts of a daily reflection. `onDrop` closes the editor and forgets what it holds. */
export function DailyReflectionDrawer({ onDrop }: { readonly onDrop: () => void }) {
  // Null until a picker handle is attached, and the optional call then does nothing. Being a ref,
  // it changes without a render.
  const picker = useRef<DatePickerHandle>(null);
  return (
    <>
      <EntrySections
        slider={slider}
        renderSlider={(sliding) => (
          <ReflectionSliderComponent onChangeDate={() => picker.current?.onPressDate()} sliding={sliding} />
        )}
        sections={sections}
      />
      <ReflectionDay picker={picker} onDrop={onDrop} />
    </>
  );
}
