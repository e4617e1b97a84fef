import { PlainPicture } from '@plovista/app/images/PlainPicture';
import { WebView } from '@plovista/platform/webView';
import type { Element } from 'domhandler';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions } from 'react-native';
import { htmlImageSize, type Size, widescreen } from './htmlImageSize';

/** The address of a picture or a frame; others than those of web pages are not loaded. */
function webAddress(address = ''): string | undefined {
  const full = address.startsWith('//') ? `https:${address}` : address.trim();
  return /^https?:\/\//i.test(full) ? full : undefined;
}

const points = (value: string | undefined) => (value?.endsWith('%') ? undefined : Number(value) || undefined);

/** What a page of the app leaves free beside its text. */
const margins = 25;

/** How much room there is for HTML, from one side to the other. */
export const useHtmlWidth = (): number => useWindowDimensions().width - margins;

/** A picture of HTML, no wider than the screen. */
export function HtmlImage({ element: { attribs } }: { element: Element }) {
  const [file, setFile] = useState<Size>();
  const uri = webAddress(attribs.src);
  const { width, aspectRatio, isSettled } = htmlImageSize(attribs, useHtmlWidth(), file);
  useEffect(() => {
    if (!uri || isSettled) return undefined;
    let isCurrent = true;
    Image.getSize(
      uri,
      (fileWidth, fileHeight) => isCurrent && setFile({ width: fileWidth, height: fileHeight }),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [uri, isSettled]);
  if (!uri) return null;
  return (
    <PlainPicture
      source={{ uri }}
      alt={attribs.alt}
      accessible={Boolean(attribs.alt)}
      resizeMode="contain"
      style={[styles.media, { width, aspectRatio }]}
    />
  );
}

/** A framed page of HTML, a film mostly. It has no way to talk to the app. */
export function HtmlFrame({ element: { attribs } }: { element: Element }) {
  const uri = webAddress(attribs.src);
  const [width, height] = [points(attribs.width), points(attribs.height)];
  if (!uri) return null;
  const size = height ? { width: width ?? ('100%' as const), height } : styles.film;
  return <WebView source={{ uri }} style={[styles.media, styles.frame, size]} />;
}

const styles = StyleSheet.create({
  media: { maxWidth: '100%', marginVertical: 6 },
  film: { width: '100%', aspectRatio: widescreen },
  // Android draws a web view in a scrolling page only when it is not quite opaque.
  frame: { opacity: 0.99, flex: 0, flexGrow: 0, flexShrink: 0 },
});
