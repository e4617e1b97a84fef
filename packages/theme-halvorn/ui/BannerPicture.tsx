import type { OnAction } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from './GuardedTouchable';

/** A picture of the retailer's, with where it leads. */
export interface Banner {
  url: string;
  action?: ActionRecord;
}

/** The one at a place of a setting's list, if there is a picture. */
export function bannerIn(setting: unknown, place = 0): Banner | undefined {
  const entry: unknown = Array.isArray(setting) ? setting[place] : undefined;
  const { image, action } = isRecord(entry) ? entry : {};
  if (!isRecord(image) || typeof image.url !== 'string' || !image.url) return undefined;
  const plovistaAction = isRecord(action) ? action.plovistaAction : undefined;
  return { url: image.url, ...(isRecord(plovistaAction) && { action: plovistaAction as ActionRecord }) };
}

interface BannerPictureProps {
  banner: Banner;
  aspectRatio: number;
  onAction?: OnAction;
}

/** Shown whole over the full width. */
export function BannerPicture({ banner: { url, action }, aspectRatio, onAction }: BannerPictureProps) {
  const { width } = useWindowDimensions();
  return (
    <GuardedTouchable
      activeOpacity={0.8}
      childDisable={!action}
      accessibilityLabel={String(action?.title ?? action?.params?.title ?? '')}
      onPress={() => void (action && onAction?.(action))}
      style={styles.banner}
    >
      <UrlImage uri={url} resizeMode="contain" style={{ width, aspectRatio }} />
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({ banner: { marginBottom: HvnStyleTokens.spacing.lg } });
