import type { ComponentProps } from 'react';
import { StoryPicture } from '../StoryPicture';

/** A picture of his story. The page closes up where it has none. */
export const VeskoPicture = (props: ComponentProps<typeof StoryPicture>) =>
  props.image?.url ? <StoryPicture {...props} /> : null;
