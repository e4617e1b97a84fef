/*
 * Puts an image inside a touchable and runs the tap that its attributes describe. The whole
 * attributes go to `useTaps`, which gives the press handler, while the image gets only its source
 * and style.
 */
import { type TapAttributes, useTaps } from '@plovista/app/blocks/useTaps';
import type { BlockViewProps } from '@plovista/app/types';
import { AppTouchable } from '../touchable/AppTouchable';
import { AppImage, type AppImageProps } from './AppImage';

export type TouchableImageAttributes = TapAttributes & Pick<AppImageProps, 'uri' | 'src' | 'style'>;

type TouchableImageProps = Pick<BlockViewProps<TouchableImageAttributes>, 'attributes'> &
  Partial<Pick<BlockViewProps, 'clientId' | 'onAction'>>;

/** An image that runs an action. */
export function TouchableImage({ attributes, clientId, onAction }: TouchableImageProps) {
  // The action's title doubles as the label for screen readers; without an action there is no
  // label.
  const { uri, src, style, plovistaAction } = attributes;
  const press = useTaps(attributes, onAction);
  return (
    <AppTouchable disableTouch clientId={clientId} accessibilityLabel={plovistaAction?.title} onPress={press}>
      <AppImage uri={uri} src={src} style={style} />
    </AppTouchable>
  );
}
