/*
 * Lists the movable home cards for dragging and stores their order when the user saves. The rows
 * are local state, copied from the feed when the screen opens and rewritten after each drop.
 * Comparing them with the opening copy tells whether there is anything to save, and saving puts
 * the fixed cards back in front of them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import type { ScreenProps } from '@/core/navigation/screens';
import { useLeaving } from '@/core/navigation/useLeaving';
import { trackHomeCardsSorted } from '@/core/reporting/tracking';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Settings } from '@/modules/Settings/texts';
import {
  askToSave,
  Container,
  DragHandler,
  FooterButton,
  Header,
  HeaderIcon,
  Icon,
  type RowDrag,
  type RowMove,
  SortableList,
  Text,
  toastWhenStored,
  useThemeContext,
} from '@/shared/components';
import { reOrderCards } from '../actions';
import type { CardType, FeedCard } from '../model';
import { fixedCards, movableCards } from '../selectors';
import { Feed } from '../texts';

/**
 * The card's type doubles as its id, which the check for changes compares.
 */
type Row = FeedCard & { readonly id: CardType };

/**
 * A type without an entry here gets an empty title in its row.
 */
const titles: { readonly [Type in CardType]?: Parameters<typeof Feed.text>[0] } = {
  RECENT_RECORDS_CARD: 'records_card_title',
  PAIN_GUIDE_CARD: 'pain_guide_card_title',
  PAIN_CONDITIONS_CARD: 'conditions_card_title',
  MEDICATIONS_CARD: 'medication_card_title',
};

/**
 * The inner splice runs first, so `to` is a place in the list without the dragged row. Moving from
 * 0 to 2 in A, B, C leaves B, C and then gives B, C, A, numbered 0, 1, 2. The copy keeps the rows
 * held in state unchanged.
 */
function moveRow(rows: readonly Row[], { from, to }: RowMove): Row[] {
  const moved = [...rows];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved.map((row, position) => ({ ...row, position }));
}

/** Lets the user drag the movable cards into order. Nothing changes before "Save". */
export function CustomizeHomeScreenScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const cards = useAppSelector(({ feed }) => feed.cards);
  const hasGuide = useAppSelector(({ auth }) => auth.user?.pain_guide_available);
  // The initialiser runs once, so a feed that changes while the screen is open doesn't disturb the
  // rows or the copy they are compared with.
  const [opened] = useState<readonly Row[]>(() =>
    movableCards(cards)
      .filter(({ type }) => hasGuide || type !== 'PAIN_GUIDE_CARD')
      .map((card) => ({ ...card, id: card.type })),
  );
  const [rows, setRows] = useState(opened);

  // Ids are compared place by place, so a card dragged away and back again counts as no change.
  const { back, apply } = useLeaving({
    navigation,
    route,
    ask: askToSave,
    hasChanges: rows.some(({ id }, place) => id !== opened[place]?.id),
    async save() {
      dispatch(reOrderCards([...fixedCards(cards), ...rows]));
      trackHomeCardsSorted(rows);
      const isFromHome = route.params?.from === 'main';
      // Not awaited, so the screen closes without waiting for the toast.
      void toastWhenStored(
        Feed.text(isFromHome ? 'customize_home_screen_saved' : 'customize_home_screen_success'),
      );
      leaveScreen(navigation);
      return true;
    },
  });
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={back} />
        <Text headerTitle>{Settings.text('customize_home_screen_title')}</Text>
      </Header>
      <View style={[styles.band, { backgroundColor: colors.cardHeader }]}>
        <Icon name="information" size={22} color={colors.orange} />
        <Text medium center style={styles.text}>
          {Feed.text('customize_home_screen_description')}
        </Text>
      </View>
      <SortableList
        data={rows}
        renderRow={({ type }, drag) => <CardRow type={type} drag={drag} />}
        onRowMoved={(move) => setRows(moveRow(rows, move))}
        contentContainerStyle={styles.list}
      />
      <FooterButton text={Feed.text('customize_home_screen_save')} onPress={apply} />
    </Container>
  );
}

/**
 * The handle appears only when the list passes a drag, and it takes the title as its label.
 */
function CardRow({ type, drag }: { readonly type: CardType; readonly drag?: RowDrag }) {
  const { colors } = useThemeContext();
  const key = titles[type];
  const title = key ? Feed.text(key) : '';
  return (
    <View style={[styles.row, { backgroundColor: colors.cardContainer }]}>
      <Text medium fontWeight="700" style={styles.text}>
        {title}
      </Text>
      {drag && <DragHandler onDrag={drag} label={title} />}
    </View>
  );
}

const { edgePadding } = designConstants.paddings;

/**
 * Stands below the components because they read it only when they render, after the module has
 * loaded.
 */
const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', columnGap: 12, padding: edgePadding },
  text: { flex: 1 },
  list: { paddingVertical: 15 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: 5,
    paddingLeft: edgePadding,
  },
});
