/*
 * Draws an image from a block's attributes, either plain or inside something that can be pressed.
 * Both blocks strip what is not meant for the image with imageProps; the pressable one first hands
 * its attributes to useTaps, which supplies the press handler.
 */
import { PlovistaRemoteImage, type PlovistaRemoteImageProps } from '../images/PlovistaRemoteImage';
import type { BlockViewProps } from '../types';
import { BaseTouchable } from '../ui/BaseTouchable';
import { type TapAttributes, useTaps } from './useTaps';

/** The image gets all attributes; these are what pages set. */
type ImageAttributes = Pick<
  PlovistaRemoteImageProps,
  'name' | 'background' | 'style' | 'resizeMode' | 'tintColor' | 'accessibilityLabel' | 'testID'
>;

/**
 * Leaves out two attributes that are not the image's own. The rest is a new object, so the block's
 * attributes stay as they are.
 */
const imageProps = ({
  blockItem: _,
  __plovistaCustomStyles: __,
  ...image
}: BlockViewProps<ImageAttributes>['attributes']) => image;

/** An image of the app, by its name. */
export const PlovistaRemoteImageBlock = ({ attributes }: BlockViewProps<ImageAttributes>) => (
  <PlovistaRemoteImage {...imageProps(attributes)} />
);

export function PlovistaRemoteTouchableImage({
  attributes,
  clientId,
  onAction,
}: BlockViewProps<ImageAttributes & TapAttributes>) {
  const press = useTaps(attributes, onAction);
  // The tap settings are split off only for the image's sake; useTaps has already received the
  // full attributes. The action is kept for its title, which labels the button.
  const { plovistaAction, conditionalClick, conditionalClickCount, conditionalClickAction, ...image } =
    attributes;
  return (
    <BaseTouchable
      disableTouch
      clientId={clientId}
      accessibilityLabel={plovistaAction?.title}
      onPress={press}
    >
      <PlovistaRemoteImage {...imageProps(image)} />
    </BaseTouchable>
  );
}
