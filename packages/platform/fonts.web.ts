import regular from '@expo-google-fonts/arimo/400Regular/Arimo_400Regular.ttf';
import medium from '@expo-google-fonts/arimo/500Medium/Arimo_500Medium.ttf';
import semiBold from '@expo-google-fonts/arimo/600SemiBold/Arimo_600SemiBold.ttf';
import bold from '@expo-google-fonts/arimo/700Bold/Arimo_700Bold.ttf';
import serif from '@expo-google-fonts/lora/400Regular/Lora_400Regular.ttf';
import serifMedium from '@expo-google-fonts/lora/500Medium/Lora_500Medium.ttf';
import serifBold from '@expo-google-fonts/lora/700Bold/Lora_700Bold.ttf';

let awaited: Promise<unknown> = Promise.resolve();

async function add(faces: Record<string, string>): Promise<void> {
  const loading = Object.entries(faces).map(([name, file]) => new FontFace(name, `url("${file}")`).load());
  // All at once, since the browser lays out the whole page anew whenever another typeface is there.
  for (const answer of await Promise.allSettled(loading)) {
    if (answer.status === 'fulfilled') document.fonts.add(answer.value);
    else console.error(answer.reason);
  }
}

function load(faces: Record<string, string>): void {
  awaited = Promise.all([awaited, add(faces)]);
}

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
