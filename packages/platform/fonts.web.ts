import regular from '@expo-google-fonts/arimo/400Regular/Arimo_400Regular.ttf';
import medium from '@expo-google-fonts/arimo/500Medium/Arimo_500Medium.ttf';
import semiBold from '@expo-google-fonts/arimo/600SemiBold/Arimo_600SemiBold.ttf';
import bold from '@expo-google-fonts/arimo/700Bold/Arimo_700Bold.ttf';
import serif from '@expo-google-fonts/lora/400Regular/Lora_400Regular.ttf';
import serifMedium from '@expo-google-fonts/lora/500Medium/Lora_500Medium.ttf';
import serifBold from '@expo-google-fonts/lora/700Bold/Lora_700Bold.ttf';
import { loadAsync } from 'expo-font';

let awaited: Promise<unknown> = Promise.resolve();

const load = (faces: Record<string, number>): void => {
  const registered = loadAsync(faces);
  // A browser would fetch each face only once a text in it is there, and show that text in another one until then.
  const fetched = Object.keys(faces).map((name) => document.fonts.load(`16px "${name}"`));
  awaited = Promise.all([awaited, registered, ...fetched]).catch((error) => console.error(error));
};

/** Done when all typefaces are there that were asked for so far, or have failed. */
export const typefaces = (): Promise<unknown> => awaited;

/** Not every system has the typefaces that the settings name; these have the same measures. */
export const loadFonts = () => load({ Helvetica: regular, 'Helvetica-Bold': bold });

export const loadSerif = () =>
  load({ 'Lora-Regular': serif, 'Lora-Medium': serifMedium, 'Lora-Bold': serifBold });

export const loadArimo = () =>
  load({
    'Arimo-Regular': regular,
    'Arimo-Medium': medium,
    'Arimo-SemiBold': semiBold,
    'Arimo-Bold': bold,
  });
