/*
 * Checks the lint rule in `scripts/pictures.grit` by running Biome on one-line snippets, each
 * written in turn to the same file in a temporary folder. Whether a snippet counts as refused is
 * read from the words of the rule's message in the printed output, not from the exit code.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { root, run } from './tools.mjs';

const refused = [
  `import { Image } from 'expo-image'; <Image source={{ uri }} />;`,
  `import { Image } from 'react-native'; <Image {...props}></Image>;`,
  `import { ImageBackground } from 'react-native'; <ImageBackground {...props}>{text}</ImageBackground>;`,
  `import { Image as Cached } from 'expo-image'; <Cached source={uri} />;`,
  `import * as Native from 'react-native'; <Native.Image {...props} />;`,
  `import { Animated } from 'react-native'; <Animated.Image {...props} />;`,
  `import { Image } from 'react-native'; const Chosen = isCached ? Cached : Image;`,
  `import * as Native from 'react-native'; createElement(Native.Image, props);`,
];
/**
 * Here `Image` is used without being drawn, or only its type is imported, so a rule that matched
 * the import alone would fail on these.
 */
const allowed = [
  `import { Image } from 'expo-image'; void Image.prefetch(uri);`,
  `import type { ImageProps } from 'react-native'; <Photo uri={uri} />;`,
];

test('lint refuses a bare image, whatever it is called, but no look at what an image can do', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'pictures-'));
  try {
    const plugins = [join(root, 'scripts/pictures.grit')];
    // Biome runs with this folder as its working directory, so it takes this configuration, with
    // the one plug-in, instead of the project's.
    writeFileSync(join(folder, 'biome.json'), JSON.stringify({ plugins }));
    for (const code of [...refused, ...allowed]) {
      const file = join(folder, 'View.tsx');
      writeFileSync(file, code);
      const { output } = await run('biome', ['lint', '--only=plugin', file], { cwd: folder });
      // `run` also resolves when Biome can't start, and that output lacks the rule's message, so
      // without this line the allowed snippets would pass unchecked.
      assert.match(output, /Checked 1 file/);
      assert.equal(output.includes('ask again for one that failed'), refused.includes(code), code);
    }
  } finally {
    rmSync(folder, { recursive: true });
  }
});
