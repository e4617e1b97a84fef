import { LayoutAnimation } from 'react-native';

/** What the next draw moves or shows, it moves softly. */
export const animateNextLayout = (): void =>
  LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
