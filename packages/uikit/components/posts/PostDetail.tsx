import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { PostAutoHeightWebView } from './PostAutoHeightWebView';
import { PostDetailHeader } from './PostDetailHeader';

interface Post {
  title?: string;
  category?: string;
  image?: string;
  author?: string;
  author_image?: string;
  content?: { source?: { source_type?: string; url?: string; html?: string } };
}

/** Without it, a text would be as high as its view, however short it is. */
const standards = '<!doctype html>';

/** An article: a page of the web, or a text that comes with it. */
export function PostDetail({ attributes: { data } }: Pick<BlockViewProps<{ data?: Post }>, 'attributes'>) {
  const { title, category, image, author, author_image, content } = data ?? {};
  const { source_type, url = '', html = '' } = content?.source ?? {};
  return (
    <View style={{ flexGrow: 1 }}>
      <PostDetailHeader
        image={image}
        author={author}
        title={title}
        category={category}
        authorImage={author_image}
      />
      {content && (
        <PostAutoHeightWebView
          source={source_type === 'url' ? { uri: url } : { html: `${standards}${html}` }}
          defaultHeight={3000}
        />
      )}
      <View style={{ flexGrow: 1, marginTop: 22, backgroundColor: '#00000080' }} />
    </View>
  );
}
