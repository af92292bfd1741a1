import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { leadToUnclearField } from '@/core/navigation/unclearFields';

/** The tag of the selected section. The screen's parameter `section` gives the first one and follows it. */
export function useSelectedSection(defaultTag?: string, detached?: boolean) {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const named = (route?.params as { readonly section?: string } | undefined)?.section;
  const [section, selectSection] = useState(named ?? defaultTag);

  useEffect(() => {
    if (!detached && section !== undefined && section !== named) navigation?.setParams({ section });
  }, [detached, section, named, navigation]);

  // Another section's body takes the place of the shown one, so a text that isn't understood must be mended first.
  const select = (tag?: string) => {
    if (!leadToUnclearField(route?.key)) selectSection(tag);
  };
  return [section, select] as const;
}
