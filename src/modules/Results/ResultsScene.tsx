/*
 * Chooses what stands below the tab bar from the tab and the state of the filter. Until the first
 * run has finished, each tab shows a spinner. After that the records tab reads the filtered list,
 * while the others share one localized result and its date.
 */
import { useAppSelector } from '@/core/store/hooks';
import { Calendar } from '@/modules/Insights/CalendarTab/Calendar';
import { Charts } from '@/modules/Insights/ChartsTab/Charts';
import { Insights } from '@/modules/Insights/InsightsTab/Insights';
import { Timeline } from '@/modules/Insights/TimelineTab/Timeline';
import { NoRecords } from '@/modules/Records/RecordList/NoRecords';
import { RecordList } from '@/modules/Records/RecordList/RecordList';
import { Spinner } from '@/shared/components';
import { getLocalizedResult, isAwaitingFirstRun } from './selectors';
import type { ResultsTab } from './tabs';

/**
 * The parameter lets InsightsScene exclude the records tab, so that its switch has to deal with
 * the other four only.
 */
interface Props<Tab = ResultsTab> {
  readonly tab: Tab;
  /** Gets any instant of the day that was pressed in the calendar. */
  readonly onDayClicked: (day: Date) => void;
}

/** The content of the selected tab. The others don't exist meanwhile, so they prepare nothing. */
export function ResultsScene({ tab, onDayClicked }: Props) {
  if (useAppSelector(isAwaitingFirstRun)) return <Spinner />;
  return tab === 'records' ? <RecordsScene /> : <InsightsScene tab={tab} onDayClicked={onDayClicked} />;
}

function RecordsScene() {
  const filtering = useAppSelector(({ filter }) => filter.filtering);
  const records = useAppSelector(({ filter }) => filter.filteredRecords);
  // During a run the list in the store is still that of the previous criteria, so it is not shown.
  return filtering ? <Spinner /> : <RecordList records={records} />;
}

/** The tabs that show what the insights run has computed. */
function InsightsScene({ tab, onDayClicked }: Props<Exclude<ResultsTab, 'records'>>) {
  const parserResult = useAppSelector(getLocalizedResult);
  const date = useAppSelector(({ filter }) => filter.parsedDate);
  // The result is undefined as long as the run has left no processed data, and the views below
  // need it.
  if (!parserResult || !date) return <NoRecords />;

  // There is no default: a tab that is added to the list needs a case here, or it shows nothing.
  switch (tab) {
    case 'insights':
      return <Insights parserResult={parserResult} date={date} />;
    case 'timeline':
      return <Timeline parserResult={parserResult} />;
    case 'charts':
      return <Charts parserResult={parserResult} date={date} />;
    case 'calendar':
      return <Calendar parserResult={parserResult} onDayClicked={onDayClicked} />;
  }
}
