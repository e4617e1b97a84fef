import { View } from 'react-native';
import { CollectionTexts } from '../CollectionTexts';
import type { PageCollection } from '../pageCollection';
import { CollectionFilm } from './CollectionFilm';
import type { CollectionVideo } from './GetVideo';

export interface GridHeaderTexts {
  title?: string;
  subTitle?: string;
  description?: string;
}

interface GridHeaderProps {
  collection: PageCollection;
  /** They take the place of the collection's own. */
  texts: GridHeaderTexts;
  /** Only some product sources count a collection. */
  totalCount: unknown;
  video?: CollectionVideo;
}

/** Stands above a collection's products, and scrolls with them. */
export function GridHeader({ collection, texts, totalCount, video }: GridHeaderProps) {
  const title = texts.title ?? collection.title;
  const count = typeof totalCount === 'number' ? `${totalCount} items` : undefined;
  return (
    <View>
      <CollectionTexts
        title={title}
        subTitle={texts.subTitle ?? count}
        description={texts.description ?? collection.description}
        face="semiBold"
        size="lg"
      />
      {video && <CollectionFilm video={video} title={title} />}
    </View>
  );
}
