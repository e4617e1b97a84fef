import type { BlockViewProps } from '@plovista/app/types';
import { entriesOf } from '@plovista/core/template/toList';
import { ScrollView } from 'react-native';
import { BlockCard } from '../cards/BlockCard';
import { CardItem } from './CardItem';
import type { PostListAttributes } from './postEntry';

/** Articles in a strip, which has no room for what they begin with. */
export const ScrollBlock = ({
  attributes: { title, accessButton, type, data },
}: Pick<BlockViewProps<PostListAttributes>, 'attributes'>) => (
  <BlockCard attributes={{ title, accessButton }}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {entriesOf(data).map(({ titleMeta, title, featureImg, authorName }, index) => (
        <CardItem
          key={index}
          attributes={{ type, titleMeta, title, featureImg, authorName, horizontal: true }}
        />
      ))}
    </ScrollView>
  </BlockCard>
);
