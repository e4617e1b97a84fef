import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Shows or hides the header of the screen. */
export function usePageHeader() {
  const navigation = useContext(NavigationContext);
  return { setHeaderShown: (headerShown: boolean) => navigation?.setOptions({ headerShown }) };
}
