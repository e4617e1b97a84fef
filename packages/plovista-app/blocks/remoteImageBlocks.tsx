import type { ActionRecord } from '@plovista/core/types';
import { useRef } from 'react';
import { PlovistaRemoteImage, type PlovistaRemoteImageProps } from '../images/PlovistaRemoteImage';
import type { BlockViewProps } from '../types';
import { BaseTouchable } from '../ui/BaseTouchable';

type ImageAttributes = Omit<PlovistaRemoteImageProps, 'children'>;

const imageProps = ({
  blockItem: _,
  __plovistaCustomStyles: __,
  ...image
}: BlockViewProps<ImageAttributes>['attributes']) => image;

/** An image of the app, by its name. */
export const PlovistaRemoteImageBlock = ({ attributes }: BlockViewProps<ImageAttributes>) => (
  <PlovistaRemoteImage {...imageProps(attributes)} />
);

export interface TouchableImageAttributes extends ImageAttributes {
  plovistaAction?: ActionRecord;
  /** After `conditionalClickCount` taps another action runs, and the count starts again. */
  conditionalClick?: unknown;
  conditionalClickCount?: unknown;
  conditionalClickAction?: ActionRecord;
}

export function PlovistaRemoteTouchableImage({
  attributes,
  clientId,
  onAction,
}: BlockViewProps<TouchableImageAttributes>) {
  const taps = useRef(0);
  const { plovistaAction, conditionalClick, conditionalClickCount, conditionalClickAction, ...image } =
    attributes;
  const press = () => {
    taps.current += 1;
    const isConditional = Boolean(conditionalClick) && taps.current === conditionalClickCount;
    if (isConditional) taps.current = 0;
    const action = isConditional ? conditionalClickAction : plovistaAction;
    if (action) void onAction?.(action);
  };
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
