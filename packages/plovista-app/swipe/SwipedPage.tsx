import {
  NavigationContext,
  type NavigationProp,
  NavigationProvider,
  NavigationRouteContext,
  type ParamListBase,
  useNavigation,
} from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createPageNavigation } from './pageNavigation';

interface SwipedPageProps {
  isShown: boolean;
  children: ReactNode;
}

/** One page of a swipe screen. Beside the shown one it is like a screen below another: it stays, without focus. */
export function SwipedPage({ isShown, children }: SwipedPageProps) {
  const screen = useNavigation<NavigationProp<ParamListBase>>();
  const route = useContext(NavigationRouteContext);
  const [{ navigation, setShown }] = useState(() => createPageNavigation(screen));
  useEffect(() => setShown(isShown), [isShown, setShown]);

  const page = <View style={isShown ? styles.shown : styles.kept}>{children}</View>;
  if (!route) return <NavigationContext value={navigation}>{page}</NavigationContext>;
  // What has a route of its own has focus only while the navigator is at that route.
  const ownRoute = isShown ? route : { ...route, key: `${route.key}-beside` };
  return (
    <NavigationProvider navigation={navigation} route={ownRoute}>
      {page}
    </NavigationProvider>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, kept: { display: 'none' } });
