/*
 * Shows which month is on display and lets the user move to another one, by a step or from two
 * lists. The row keeps no state: a press hands a month to `onShow`, and the parent answers with a
 * new `shown`. The steps follow the list and not the calendar, so a month missing from it is
 * passed over.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { localeMoment } from '@/core/dates';
import { designConstants } from '@/core/designConstants';
import { Icon, Select, Text, TouchableIcon, useThemeContext } from '@/shared/components';
import type { CalendarMonth } from '../model';
import { ChartTexts } from '../texts';

interface Props {
  /** Oldest first. */
  readonly months: readonly CalendarMonth[];
  /**
   * Must be one of the objects in `months`, because it is looked up by reference; an equal copy
   * would not be found.
   */
  readonly shown: CalendarMonth;
  readonly onShow: (month: CalendarMonth) => void;
}

/**
 * Months count from 0, as in `Date`: month 0 is January.
 */
const nameOf = ({ year, month }: CalendarMonth) => localeMoment(dayjs(new Date(year, month))).format('MMMM');

/** Pages through the months, or picks another month of this year or this month of another year. */
export function MonthRow({ months, shown, onShow }: Props) {
  // For the oldest month this is 0, so `months[-1]` is undefined and the step back has no target;
  // the same happens past the newest.
  const at = months.indexOf(shown);
  return (
    <View style={styles.row}>
      <Step
        to={months[at - 1]}
        icon="chevron-left"
        label={ChartTexts.text('calendar_previous_month')}
        onShow={onShow}
      />
      <View style={styles.title}>
        <Choice
          months={months.filter(({ year }) => year === shown.year)}
          textOf={nameOf}
          label={ChartTexts.text('calendar_month')}
          shown={shown}
          onShow={onShow}
        />
        <Choice
          months={months.filter(({ month }) => month === shown.month)}
          textOf={({ year }) => String(year)}
          label={ChartTexts.text('calendar_year')}
          shown={shown}
          onShow={onShow}
        />
      </View>
      <Step
        to={months[at + 1]}
        icon="chevron-right"
        label={ChartTexts.text('calendar_next_month')}
        onShow={onShow}
      />
    </View>
  );
}

interface StepProps extends Pick<Props, 'onShow'> {
  /**
   * Undefined at either end of the list, which disables the button and leaves out its icon.
   */
  readonly to: CalendarMonth | undefined;
  readonly icon: string;
  readonly label: string;
}

function Step({ to, icon, label, onShow }: StepProps) {
  const { colors } = useThemeContext();
  return (
    <TouchableIcon aria-label={label} disabled={!to} onPress={() => to && onShow(to)}>
      {to && <Icon name={icon} color={colors.textPrimary} />}
    </TouchableIcon>
  );
}

interface ChoiceProps extends Props {
  readonly textOf: (month: CalendarMonth) => string;
  readonly label: string;
}

function Choice({ months, shown, onShow, textOf, label }: ChoiceProps) {
  // With nothing else to pick, plain text takes the place of the list. Otherwise the ids are
  // positions in the narrowed list, which still holds the original objects, so `shown` can be
  // found in it.
  if (months.length === 1) return <Text>{textOf(shown)}</Text>;
  return (
    <Select
      label={label}
      items={months.map((month, id) => ({ id, text: textOf(month) }))}
      selectedId={months.indexOf(shown)}
      onItemPress={(id) => onShow(months[id] ?? shown)}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: designConstants.paddings.paddingBetweenElementsMedium,
  },
});
