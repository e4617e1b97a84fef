import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { ComponentProps } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { PostCard } from './PostCard';

type PostCardProps = ComponentProps<typeof PostCard>;

interface CardItemProps extends PostCardProps {
  /** In a strip, the next card is seen beside it. */
  attributes: PostCardProps['attributes'] & { horizontal?: boolean };
}

/** An article in a list or in a strip. */
export function CardItem(props: CardItemProps) {
  const { width } = useWindowDimensions();
  const { spacing } = usePvThemeState();
  const card = <PostCard {...props} />;
  if (!props.attributes.horizontal) return card;
  return <View style={{ width: width - 60, marginStart: spacing.base }}>{card}</View>;
}
