import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export interface SafeAreaWrapperProps {
  insideSafeAreaView?: boolean;
  enableSafeAreaTopInset?: boolean;
  children?: ReactNode;
}

/** Keeps the content clear of the phone's notch and home bar where a page asks for it. */
export function SafeAreaWrapper({
  insideSafeAreaView = false,
  enableSafeAreaTopInset = false,
  children,
}: SafeAreaWrapperProps) {
  if (!insideSafeAreaView) return children;
  return <Padded padTop={enableSafeAreaTopInset}>{children}</Padded>;
}

function Padded({ padTop, children }: { padTop: boolean; children?: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  // A tab bar stands in the bottom inset already.
  const isTab = useContext(NavigationContext)?.getState()?.type === 'tab';
  return (
    <View style={{ flex: 1, paddingTop: padTop ? top : 0, paddingBottom: isTab ? 0 : bottom }}>
      {children}
    </View>
  );
}
