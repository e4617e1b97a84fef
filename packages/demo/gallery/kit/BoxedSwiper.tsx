import { NewSwiper } from '@plovista/uikit/components/swipers/NewSwiper';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

/** The pictures of a product fill the box that its page has for them. */
export const BoxedSwiper = (props: ComponentProps<typeof NewSwiper>) => (
  <View style={{ height: 260 }}>
    <NewSwiper {...props} />
  </View>
);
