import { WebView } from '@plovista/platform/webView';
import type { Element } from 'domhandler';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';

/** The address of a picture or a frame; others than those of web pages are not loaded. */
function webAddress(address = ''): string | undefined {
  const full = address.startsWith('//') ? `https:${address}` : address.trim();
  return /^https?:\/\//i.test(full) ? full : undefined;
}

const points = (value: string | undefined) => (value?.endsWith('%') ? undefined : Number(value) || undefined);

const widescreen = 16 / 9;

/** A picture of HTML, no wider than the screen. Without a size of its own it takes the width that there is. */
export function HtmlImage({ element: { attribs } }: { element: Element }) {
  const [width, height] = [points(attribs.width), points(attribs.height)];
  const [ratio, setRatio] = useState(width && height ? width / height : widescreen);
  const uri = webAddress(attribs.src);
  if (!uri) return null;
  return (
    <Image
      source={{ uri }}
      alt={attribs.alt}
      accessible={Boolean(attribs.alt)}
      resizeMode="contain"
      style={[styles.media, { width: width ?? '100%', aspectRatio: ratio }]}
      onLoad={({ nativeEvent: { source } }) => {
        if (source?.width && source.height && !(width && height)) setRatio(source.width / source.height);
      }}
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
