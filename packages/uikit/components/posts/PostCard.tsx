import type { ComponentProps } from 'react';
import { Card } from '../cards/Card';

type CardProps = ComponentProps<typeof Card>;

interface PostCardProps extends CardProps {
  attributes: CardProps['attributes'] & { authorName?: string };
}

/** An article, with who wrote it. */
export function PostCard({ attributes, ...props }: PostCardProps) {
  const { authorName, meta } = attributes;
  const author = authorName ? [{ iconName: 'user', title: authorName }] : undefined;
  return <Card {...props} attributes={{ postBlock: true, ...attributes, meta: meta ?? author }} />;
}
