/*
 * Shows the section drawer with three tagged sections in a box of fixed height. Their headers
 * differ in what they carry: a counter with a number, a counter with a bare true, and a check mark
 * that can be pressed. Only the check mark has state here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { Counter, Section, SectionDrawer, Text } from '@/shared/components';

const margin = designConstants.paddings.edgePadding;

/** On a tablet the headers stand beside the body that is shown. */
export function SectionsPanel() {
  // A number instead of a boolean, flipped by subtraction: 1 - 1 gives 0, and 1 - 0 gives 1 again.
  const [checked, setChecked] = useState(1);
  // The height bounds the drawer, which thus can't grow with its content.
  return (
    <View style={{ height: 420 }}>
      <SectionDrawer disableSectionParams>
        <Section
          first
          tag="notes"
          header={phrase('Notes')}
          secondary={phrase('notes_hint_label')}
          counter={() => <Counter value={3} />}
        >
          <Text style={{ margin }}>{phrase('notes_hint_label')}</Text>
        </Section>
        <Section
          secondaryTextBlue
          tag="timing"
          header={phrase('Timing')}
          secondary={phrase('timing_question')}
          counter={() => <Counter value />}
        >
          <Text style={{ margin }}>{phrase('Duration')}</Text>
        </Section>
        <Section
          last
          tag="factors"
          header={phrase('Alleviating Factors')}
          secondary={phrase('alleviating_factors_question')}
          checked={checked}
          onCheckPressed={() => setChecked(1 - checked)}
        >
          <Text style={{ margin }}>{phrase('alleviating_factors_question')}</Text>
        </Section>
      </SectionDrawer>
    </View>
  );
}
