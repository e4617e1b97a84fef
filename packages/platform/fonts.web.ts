import regular from '@expo-google-fonts/arimo/400Regular/Arimo_400Regular.ttf';
import bold from '@expo-google-fonts/arimo/700Bold/Arimo_700Bold.ttf';
import { loadAsync } from 'expo-font';

/** Not every system has the typefaces that the settings name; these have the same measures. */
export function loadFonts(): void {
  loadAsync({ Helvetica: regular, 'Helvetica-Bold': bold }).catch((error) => console.error(error));
}
