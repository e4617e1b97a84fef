import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { Image as CachedImage } from 'expo-image';
import { useState } from 'react';
import { Image, type ImageProps, Text, View } from 'react-native';

interface BlockSwitch {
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
  const read = <T,>(key: string, fallback: T) => getExtensionConfig('app-settings', key, fallback);
  settings = {
    disabled: read<boolean | undefined>('global_disable_fast_image', undefined),
    byBlock: read<BlockSwitch[]>('block_specific_fast_image', []),
    debug: read('image_switcher_debug_mode', false),
  };
  return settings;
}

/** The shop can switch the cached image off, for all blocks or for some types of them. */
function usesCache(blockName: string | undefined): boolean {
  const { disabled, byBlock } = readSettings();
  if (disabled) return false;
  return byBlock.find(({ block }) => blockName && block === blockName)?.enable ?? true;
}

export interface PlovistaImageProps extends Omit<ImageProps, 'onLoad'> {
  /** The type of the block that the image stands in. */
  blockName?: string;
  /** Tells the picture's own size once it has loaded. */
  onSize?: (size: { width: number; height: number }) => void;
}

const fits = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
  repeat: 'cover',
  none: 'none',
} as const;

/** An image of a block, from the phone's image cache unless the shop's settings say otherwise. */
export function PlovistaImage({ blockName, ...imageProps }: PlovistaImageProps) {
  const [choice, setChoice] = useState(() => ({ blockName, isCached: usesCache(blockName) }));
  if (choice.blockName !== blockName) setChoice({ blockName, isCached: usesCache(blockName) });
  const { isCached } = choice;
  const image = isCached ? <Cached {...imageProps} /> : <Plain {...imageProps} />;
  return readSettings().debug ? (
    <View>
      {image}
      <Text style={debugLabel}>{isCached ? 'Cached image' : 'Plain image'}</Text>
    </View>
  ) : (
    image
  );
}

function Plain({ onSize, ...imageProps }: PlovistaImageProps) {
  return <Image {...imageProps} onLoad={({ nativeEvent }) => onSize?.(nativeEvent.source)} />;
}

function Cached({
  source,
  resizeMode = 'cover',
  style,
  onSize,
  accessibilityLabel,
  testID,
}: PlovistaImageProps) {
  return (
    <CachedImage
      source={source as { uri?: string } | number}
      contentFit={fits[resizeMode]}
      style={style as object}
      onLoad={(event) => onSize?.(event.source)}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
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
