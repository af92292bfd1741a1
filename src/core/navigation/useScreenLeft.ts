import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/** Calls `leave` when another screen takes the place of the one around the component, or opens above it. */
export function useScreenLeft(leave: () => void): void {
  const navigation = useContext(NavigationContext);
  const onLeft = useEffectEvent(leave);
  useEffect(() => navigation?.addListener('blur', () => onLeft()), [navigation]);
}
