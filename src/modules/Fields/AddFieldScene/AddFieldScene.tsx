/*
 * Shows a form with a single input that either adds a value to a list or renames one. The list and
 * the id come from the route, and the form renames when findOwnValue finds a value for that id,
 * otherwise it adds. Submitting compares the trimmed name with the stored list, dispatches the
 * matching action and then closes the screen. A rename has one more step in between, as the user
 * may have to confirm it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import {
  Button,
  Container,
  Content,
  FloatingInput,
  Header,
  HeaderIcon,
  Text,
  toastWhenStored,
} from '@/shared/components';
import { addField, renameField } from '../actions';
import { confirmRename } from '../confirmRename';
import { countUses } from '../countUses';
import { getSectionHeader } from '../display';
import { type FieldItem, type FieldType, toFieldType } from '../model';
import { findOwnValue, isNameTaken, nameLimit } from '../ownValues';
import { Fields } from '../texts';

const addTexts = {
  title: 'add_field_screen_header',
  intro: 'add_field_header',
  label: 'add_field_field_label',
  button: 'add_field_done_button',
  done: 'add_field_successfully_added',
} as const;
const renameTexts = {
  title: 'add_field_edit_screen_header',
  intro: 'add_field_edit_header',
  label: 'add_field_edit_field_label',
  button: 'add_field_edit_done_button',
  done: 'add_field_successfully_edited',
} as const;

export function AddFieldScene({ navigation, route }: ScreenProps) {
  const field = toFieldType(route.params?.field);
  // A missing id turns into the text "undefined", which parses to NaN, a number equal to no other.
  const id = parseInt(String(route.params?.id), 10);
  // A link can bring another value to the open screen.
  return <ValueForm key={`${field} ${id}`} field={field} id={id} navigation={navigation} />;
}

interface Props extends Pick<ScreenProps, 'navigation'> {
  readonly field: FieldType;
  readonly id: number;
}

/** Adds a value to a list, or renames the one of the user's own that has the id. */
function ValueForm({ field, id, navigation }: Props) {
  const stored = useAppSelector((state) => state.fields[field]);
  const { getState } = useAppStore();
  const dispatch = useAppDispatch();
  // Looked up once, when the form mounts. The rename itself changes the stored list, and the texts
  // and the old name must not switch while the form is closing.
  const [renamed] = useState(() => findOwnValue(stored, id));
  const [text, setText] = useState(renamed?.name ?? '');
  const [isDuplicate, setDuplicate] = useState(false);
  const name = text.trim();

  const texts = renamed ? renameTexts : addTexts;
  const singular = getSectionHeader(field, 'singular');
  // Fills the name of the list into a text of the present mode, so the same keys serve adding and
  // renaming.
  const textFor = (key: keyof typeof texts) => Fields.formatString(Fields.text(texts[key]), singular);

  const close = () => rootNavigation.goBack({ navigation });
  const closeWithToast = () => {
    void toastWhenStored(textFor('done'));
    close();
  };
  const closeQuietly = () => {
    void toastWhenStored();
    close();
  };
  const rename = async (item: FieldItem) => {
    // The records are read at this moment instead of being subscribed to, so the form doesn't
    // render again with each change to them.
    const uses = countUses(getState().records.list, field, item.id);
    // Without a confirmation nothing is dispatched, and the form stays open with what was typed.
    if (!(await confirmRename({ uses, oldName: item.name, newName: name }))) return;
    await dispatch(renameField(item, name));
    if (uses > 0) closeQuietly();
    else closeWithToast();
  };
  // The keyboard's done key gets here too, so an empty name is refused again although the button
  // is disabled for it.
  const submit = () => {
    if (!name) return;
    // "Tea " is trimmed to "Tea" and counts as unchanged. This has to come before the duplicate
    // check, because the stored list holds the old name itself.
    if (name === renamed?.name) return close();
    const isTaken = isNameTaken(stored, name);
    setDuplicate(isTaken);
    if (isTaken) return;
    if (renamed) void rename(renamed);
    else void dispatch(addField(field, name)).then(closeWithToast);
  };

  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={close} />
        <Text headerTitle>{textFor('title')}</Text>
      </Header>
      <Content defaultPadding>
        <View style={styles.form}>
          <Text center>{textFor('intro')}</Text>
          <FloatingInput
            grayBackground
            maxLength={nameLimit(renamed?.name)}
            label={textFor('label')}
            value={text}
            errorText={isDuplicate && Fields.text('add_field_duplicate_error')}
            returnKeyType="done"
            onChangeText={(typed) => {
              setText(typed);
              // The error belongs to the name that was submitted, so it goes with the next letter.
              setDuplicate(false);
            }}
            onSubmitEditing={submit}
            style={styles.input}
          />
          <Button
            primary
            text={textFor('button')}
            tag={`add_field_${field}`}
            disabled={!name}
            onPress={submit}
            style={styles.button}
          />
        </View>
      </Content>
    </Container>
  );
}

const styles = StyleSheet.create({
  form: { alignSelf: 'center', width: '100%', maxWidth: designConstants.maxFormWidth },
  input: { marginTop: designConstants.paddings.paddingBetweenElementsLarge },
  button: { minHeight: 36, marginTop: 4 },
});
