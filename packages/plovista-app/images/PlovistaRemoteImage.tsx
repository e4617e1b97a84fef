import { useFresh } from '@plovista/core/hooks/drawing';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { appFiles } from './appFiles';
import { PictureGround, PlainPicture } from './PlainPicture';
import { useReloading } from './useReloading';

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
  const [reloads, fail] = useReloading(url);
  const noteFailure = useEffectEvent(fail);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each reload downloads it anew
  useEffect(() => {
    let current = true;
    if (url) {
      const show = (isThere: boolean) => {
        if (!current) return;
        setDownloaded(isThere ? url : undefined);
        if (!isThere) noteFailure();
      };
      // A browser answers without a word, so only an outright no counts as one.
      Image.prefetch(url).then(
        (answer) => show(answer !== false),
        () => show(false),
      );
    }
    return () => {
      current = false;
    };
  }, [url, reloads]);

  const shipped = appFiles.fromBundle(name) ?? appFiles.fromBundle(plainName(name));
  const source = url && downloaded === url ? { uri: url } : shipped;
  return background ? (
    <PictureGround {...imageProps} source={source}>
      {children}
    </PictureGround>
  ) : (
    <PlainPicture {...imageProps} source={source} />
  );
}
