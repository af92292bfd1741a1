/*
 * Shows the section drawer in phone mode with two sections, one holding the records' list for the
 * location field and one a plain text; the scroll ref is a callback that ignores what it gets.
 */
import { designConstants } from '@/core/designConstants';
import { ListSectionContent } from '@/modules/Records/sections/ListSectionContent';
import { Counter, Section, SectionDrawer, Text } from '@/shared/components';

export function SectionDrawerPanel() {
  return (
    <SectionDrawer phoneMode scrollRef={() => {}}>
      <Section header="Section 1" secondary="Some secondary text" counter={() => <Counter value={1} />}>
        <ListSectionContent field="location" />
      </Section>
      <Section header="Section 2" secondary="Some secondary text" counter={() => <Counter value={0} />}>
        <Text style={{ margin: designConstants.paddings.edgePadding }}>Custom sample</Text>
      </Section>
    </SectionDrawer>
  );
}
