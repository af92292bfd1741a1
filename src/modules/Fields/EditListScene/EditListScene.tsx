import { useCallback, useEffect, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { designConstants } from '@/core/designConstants';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import {
  Alert,
  Button,
  Container,
  type ContentHandle,
  FooterButton,
  Header,
  HeaderIcon,
  Text,
} from '@/shared/components';
import { sync } from '@/core/server/sync';
import { useTextMemo } from '@/core/catalogs/LanguageProvider';
import { changePositions, changeShow } from '../actions';
import { getSectionHeader } from '../display';
import { toFieldType, type FieldType } from '../model';
import { moveItem, type Move } from '../order';
import { Fields } from '../texts';
import { EditListContainer } from './EditListContainer';
import { editedItems, noEdits, withOrder, withOrderByName, withShow } from './pendingEdits';

export function EditListScene({ navigation, route }: ScreenProps) {
  const field = toFieldType(route.params?.field);
  // A link can bring another list to the open screen.
  return <ListEditor key={field} field={field} navigation={navigation} />;
}

interface Props extends Pick<ScreenProps, 'navigation'> {
  readonly field: FieldType;
}

/** Shows, hides and orders the values of one list once the user applies it; adds, renames and deletes at once. */
function ListEditor({ field, navigation }: Props) {
  const stored = useAppSelector((state) => state.fields[field]);
  const dispatch = useAppDispatch();
  const isTablet = designConstants.useIsTablet();
  const list = useRef<ContentHandle>(null);
  const [sorting, setSorting] = useState(false);
  const [edits, setEdits] = useState(noEdits);
  const items = useTextMemo(() => editedItems(stored, edits), [stored, edits]);

  useEffect(() => list.current?.componentRef?.scrollContentTo({ y: 0 }), [stored]);

  const moveField = useCallback(
    (move: Move) => setEdits((before) => withOrder(before, moveItem(editedItems(stored, before), move))),
    [stored],
  );
  const sortAlphabetical = () => setEdits(withOrderByName(edits, items));
  const onFieldToggle = useCallback(
    (id: number, show: boolean) => setEdits((before) => withShow(before, id, show)),
    [],
  );

  const closeWindow = () => rootNavigation.goBack({ navigation });
  const onApplyPressed = () => {
    if (edits.positions.size > 0) dispatch(changePositions(field, items));
    for (const { id } of items) {
      const show = edits.shows.get(id);
      if (show !== undefined) dispatch(changeShow(field, id, show));
    }
    void dispatch(sync());
    closeWindow();
  };
  const onBackPressed = () => {
    if (sorting) {
      setSorting(false);
    } else if (edits === noEdits) {
      closeWindow();
    } else {
      Alert.alert('', Fields.text('edit_list_back_without_save_confirmation'), [
        { text: Fields.text('edit_list_back_without_save_cancel_button_text') },
        { text: Fields.text('edit_list_back_without_save_no_button_text'), onPress: closeWindow },
        { text: Fields.text('edit_list_back_without_save_yes_button_text'), onPress: onApplyPressed },
      ]);
    }
  };
  useScreenBack(navigation, onBackPressed);

  const apply = {
    text: Fields.text('edit_list_apply_button'),
    tag: 'edit_list_apply',
    onPress: onApplyPressed,
  };
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={onBackPressed} />
        <Text headerTitle>
          {sorting
            ? Fields.text('edit_list_sorting_screen_header')
            : Fields.formatString(
                Fields.text('add_field_edit_screen_header'),
                getSectionHeader(field, 'plural'),
              )}
        </Text>
        {isTablet && !sorting && <Button primary {...apply} />}
      </Header>
      <EditListContainer
        field={field}
        items={items}
        list={list}
        sorting={sorting}
        onSortPress={() => setSorting(true)}
        onSortByNamePress={sortAlphabetical}
        onFieldToggle={onFieldToggle}
        onRowMoved={moveField}
      />
      {!isTablet && !sorting && <FooterButton {...apply} />}
    </Container>
  );
}
