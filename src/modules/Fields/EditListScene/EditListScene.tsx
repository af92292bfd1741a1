import { useRef } from 'react';
import type { ScreenProps } from '@/core/navigation/screens';
import type { ContentHandle } from '@/shared/components';
import { getSectionHeader } from '../display';
import { toFieldType } from '../model';
import { EditListContainer } from './EditListContainer';
import { ListEditor } from './ListEditor';

/** The values of one list. Adding, renaming and deleting don't wait for Apply. */
export function EditListScene({ navigation, route }: ScreenProps) {
  const field = toFieldType(route.params?.field);
  const list = useRef<ContentHandle>(null);

  // A link can bring another list to the open screen.
  return (
    <ListEditor
      key={field}
      field={field}
      kind="values"
      name={getSectionHeader(field, 'plural')}
      navigation={navigation}
      route={route}
    >
      {(edited) => <EditListContainer {...edited} field={field} list={list} />}
    </ListEditor>
  );
}
