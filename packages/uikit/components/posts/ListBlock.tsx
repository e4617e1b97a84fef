import type { BlockViewProps } from '@plovista/app/types';
import { entriesOf } from '@plovista/core/template/toList';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { View } from 'react-native';
import { BlockCard } from '../cards/BlockCard';
import { PostCard } from './PostCard';
import type { PostListAttributes } from './postEntry';

interface ListBlockAttributes extends PostListAttributes {
  /** The pictures come after the texts. */
  reverse?: boolean;
}

/** Articles one below the other. */
export function ListBlock({ attributes }: Pick<BlockViewProps<ListBlockAttributes>, 'attributes'>) {
  const { title, accessButton, type, reverse, data } = attributes;
  const { spacing } = usePvThemeState();
  return (
    <BlockCard attributes={{ title, accessButton }}>
      <View style={{ paddingHorizontal: spacing.md, paddingBottom: spacing.base }}>
        {entriesOf(data).map(({ titleMeta, title, featureImg, excerpt, authorName }, index) => (
          <PostCard
            key={index}
            attributes={{ type, reverse, titleMeta, title, featureImg, excerpt, authorName }}
          />
        ))}
      </View>
    </BlockCard>
  );
}
