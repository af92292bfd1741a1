import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useBackHandler } from '@/core/navigation/backHandlers';
import { trackFilterOpen } from '@/core/reporting/tracking';

/** What a screen needs to host a `FilterBottomBar`. The back button closes the open panel. */
export function useFilterPanel() {
  const navigation = useNavigation();
  const [filterOpened, setFilterOpened] = useState(false);

  const onFilterPress = () => {
    if (!filterOpened) trackFilterOpen();
    setFilterOpened(!filterOpened);
  };
  useBackHandler(
    useCallback(() => {
      // The panel stays open under a list editor, and then the press belongs to that.
      const closes = filterOpened && navigation.isFocused();
      if (closes) setFilterOpened(false);
      return closes;
    }, [filterOpened, navigation]),
  );
  return { filterOpened, onFilterPress };
}
