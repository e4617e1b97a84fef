import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { Image, type ImageErrorEventData, type ImageLoadEventData } from 'expo-image';
import { useState } from 'react';
import { type ImageProps, Text, View } from 'react-native';
import { addressOf } from './addressOf';
import { PlainPicture } from './PlainPicture';
import { findSeen, noteSeen } from './seenPictures';
import { usePicture } from './usePicture';

export interface BlockSwitch {
  block?: string;
  enable?: boolean;
}

interface ImageSettings {
  disabled?: boolean;
  byBlock: BlockSwitch[];
  debug: boolean;
}

let settings: ImageSettings | undefined;

/** Read once, as soon as the shop's settings are there. */
function readSettings(): ImageSettings {
  if (settings?.disabled !== undefined) return settings;
  settings = {
    disabled: getExtensionConfig('app-settings', 'global_disable_fast_image'),
    byBlock: getExtensionConfig('app-settings', 'block_specific_fast_image', []),
    debug: getExtensionConfig('app-settings', 'image_switcher_debug_mode', false),
  };
  return settings;
}

/** The shop can switch the cached image off, for all blocks or for some types of them. */
function choose(blockName: string | undefined) {
  const { disabled, byBlock, debug } = readSettings();
  const isCached = byBlock.find(({ block }) => blockName && block === blockName)?.enable ?? true;
  return { blockName, isCached: isCached && !disabled, debug };
}

/** Those of a plain image; of its events, what both kinds of image tell. */
interface AnyImageProps extends Omit<ImageProps, 'onLoad' | 'onError' | 'onProgress' | 'tintColor'> {
  tintColor?: string;
  onLoad?: (event: { nativeEvent: { source: { width: number; height: number } } }) => void;
  onError?: (event: { nativeEvent: { error: unknown } }) => void;
  /** With another one, the last picture goes before the next has come: for lists that reuse their cells. */
  recyclingKey?: string;
  /** "high" comes before the pictures that were asked for with it. */
  priority?: 'high';
}

export interface PlovistaImageProps extends AnyImageProps {
  /** The type of the block that the image stands in. */
  blockName?: string;
}

/** An image of a block, from the phone's image cache unless the shop's settings say otherwise. */
export function PlovistaImage({ blockName, ...imageProps }: PlovistaImageProps) {
  const [choice, setChoice] = useState(() => choose(blockName));
  if (choice.blockName !== blockName) setChoice(choose(blockName));
  const Chosen = choice.isCached ? Cached : PlainPicture;
  if (!choice.debug) return <Chosen {...imageProps} />;
  return (
    <View style={imageProps.style}>
      <Chosen {...imageProps} style={{ width: '100%', height: '100%' }} />
      <Text style={debugLabel}>{choice.isCached ? 'Cached image' : 'Plain image'}</Text>
    </View>
  );
}

const fits = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
  repeat: 'cover',
  none: 'none',
} as const;

function Cached({
  source,
  defaultSource,
  resizeMode = 'cover',
  style,
  onLoad,
  onError,
  ...imageProps
}: AnyImageProps) {
  const uri = addressOf(source);
  const before = findSeen(uri);
  const [key, events] = usePicture({
    source,
    onLoad(loaded: ImageLoadEventData) {
      if (uri) noteSeen(uri);
      onLoad?.({ nativeEvent: { source: loaded.source } });
    },
    onError: ({ error }: ImageErrorEventData) => onError?.({ nativeEvent: { error } }),
  });
  return (
    <Image
      key={key}
      {...imageProps}
      {...events}
      // Mostly the control around an image names it, so one without a label is decoration.
      accessibilityLabel={imageProps.accessibilityLabel ?? imageProps.alt ?? ''}
      source={source as { uri?: string } | number}
      placeholder={defaultSource ?? (before ? { uri: before } : undefined)}
      placeholderContentFit={before && !defaultSource ? fits[resizeMode] : undefined}
      contentFit={fits[resizeMode]}
      style={style as object}
      transition={120}
    />
  );
}

const debugLabel = {
  position: 'absolute',
  right: 16,
  bottom: 16,
  padding: 8,
  color: '#FFFFFF',
  backgroundColor: '#FF0000',
} as const;
