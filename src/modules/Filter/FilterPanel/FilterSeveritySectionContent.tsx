import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getSectionHeader } from '@/modules/Fields/display';
import { Slider } from '@/modules/Records/Slider/Slider';
import type { SeverityMode } from '@/shared/components';
import { setScore, setSeverity } from '../actions';
import type { Range } from '../model';
import { rangeOf } from './counters';

interface Props {
  readonly mode: SeverityMode;
  readonly sliding: (flag: boolean) => void;
}

/** A range of severities or of scores. */
export function FilterSeveritySectionContent(props: Props) {
  // Resetting the filter gives the criteria a new id, and so brings the thumbs back.
  const id = useAppSelector(({ filter }) => filter.current.id);
  return <RangeSlider key={id} {...props} />;
}

/** The thumbs stay where they were let go, while the criterion holds whole numbers. */
function RangeSlider({ mode, sliding }: Props) {
  const dispatch = useAppDispatch();
  const [initial] = useState(
    rangeOf(
      useAppSelector(({ filter }) => filter.current),
      mode,
    ),
  );
  const release = ({ start, end }: Range) => {
    const setRange = mode === 'severity' ? setSeverity : setScore;
    dispatch(setRange({ start: Math.round(start), end: Math.round(end) }));
    sliding(false);
  };
  return (
    <View style={styles.body}>
      <Slider
        betweenMode
        trackClickable
        mode={mode}
        maximumValue={10}
        step={0.1}
        value={initial.start}
        valueEnd={initial.end}
        accessibilityLabel={getSectionHeader(mode === 'severity' ? 'severity' : 'daily_reflection')}
        onValueBetweenChange={() => sliding(true)}
        onSlidingBetweenComplete={release}
        onSlidingCancel={() => sliding(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ body: { paddingBottom: 16 } });
