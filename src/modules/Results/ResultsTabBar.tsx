/*
 * Draws the bar of result tabs; each label's text key is built from the tab's key, so a new tab
 * needs a text.
 */
import { Records } from '@/modules/Records/texts';
import { TopTabBar } from '@/shared/components';
import { type ResultsTab, resultsTabs } from './tabs';

interface Props {
  readonly selected: ResultsTab;
  readonly onSelect: (tab: ResultsTab) => void;
}

export function ResultsTabBar(props: Props) {
  const tabs = resultsTabs.map((key) => ({ key, label: Records.text(`records_tab_view_${key}_tab_text`) }));
  return <TopTabBar {...props} tabs={tabs} />;
}
