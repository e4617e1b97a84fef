import { useFresh } from '@plovista/core/hooks/drawing';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { type ReactNode, useEffect, useState } from 'react';
import { Image, ImageBackground, type ImageProps } from 'react-native';
import { appFiles } from './appFiles';

export interface Replacement {
  key?: string;
  media?: { url?: string };
}

/** The configured image of a name; the last of several counts. */
const findReplacement = (name: string): string | undefined =>
  getExtensionConfig('plovista-files', 'images', []).findLast(({ key, media }) => key === name && media?.url)
    ?.media?.url;

/** A name may have a variant for each colour scheme. Where it has none, the image of the plain name serves both. */
const plainName = (name: string): string => name.replace(/_(?:LIGHT|DARK)$/, '');

export interface PlovistaRemoteImageProps extends Omit<ImageProps, 'source'> {
  name: string;
  /** Draws the children over the image. */
  background?: boolean;
  children?: ReactNode;
}

/** An image of the app, or the one that the shop has configured in its place once that has been downloaded. */
export function PlovistaRemoteImage({ name, background, children, ...imageProps }: PlovistaRemoteImageProps) {
  const url = useFresh(() => findReplacement(name) ?? findReplacement(plainName(name)));
  const [downloaded, setDownloaded] = useState<string>();
  useEffect(() => {
    let current = true;
    if (url) {
      const show = (isThere: boolean) => current && setDownloaded(isThere ? url : undefined);
      // A browser answers without a word, so only an outright no counts as one.
      Image.prefetch(url).then(
        (answer) => show(answer !== false),
        () => show(false),
      );
    }
    return () => {
      current = false;
    };
  }, [url]);

  const shipped = appFiles.fromBundle(name) ?? appFiles.fromBundle(plainName(name));
  const source = url && downloaded === url ? { uri: url } : shipped;
  return background ? (
    <ImageBackground {...imageProps} imageStyle={wholeFrame} source={source}>
      {children}
    </ImageBackground>
  ) : (
    <Image {...imageProps} source={source} />
  );
}

/** In a browser, an image of the app would keep the size of its file. */
const wholeFrame = { width: '100%', height: '100%' } as const;
