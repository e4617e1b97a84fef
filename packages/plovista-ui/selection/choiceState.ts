import { Platform } from 'react-native';

/** Whether a button's choice is made. Phones say that the button is selected, browsers that it is pressed. */
export const choiceState = (isChosen: boolean | undefined) =>
  Platform.OS === 'web' ? { 'aria-pressed': isChosen } : { 'aria-selected': isChosen };
