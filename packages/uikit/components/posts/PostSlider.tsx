import type { BlockViewProps } from '@plovista/app/types';
import { entriesOf } from '@plovista/core/template/toList';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Pages } from '../swipers/Pages';
import { PostTemplateFive } from './PostTemplateFive';
import { PostTemplateSix } from './PostTemplateSix';
import { PostTemplateTwo } from './PostTemplateTwo';
import { type TileAttributes, type TilePost, wide } from './tile';

interface SlidePost extends TilePost {
  /** "template-2", "template-5" or "template-6". */
  template?: string;
}

interface PostSliderProps extends Partial<Pick<BlockViewProps<TileAttributes>, 'attributes' | 'onAction'>> {
  data?: SlidePost[];
}

/** Articles that turn by themselves, each in a tile of its own design. */
export function PostSlider({ data, attributes = {}, onAction }: PostSliderProps) {
  const { width } = useWindowDimensions();
  const posts = entriesOf(data);
  const [first] = posts;
  if (!first) return null;
  const heights: Record<string, number> = { 'template-5': wide * width + 150, 'template-6': wide * width };
  const isOnWhite = first.template === 'template-5';
  return (
    <Pages
      data={posts}
      renderItem={({ item }) => (
        <View style={styles.slide}>
          <Tile post={item} attributes={attributes} onAction={onAction} />
        </View>
      )}
      autoplay
      autoplayDelay={5}
      paginationStyle={styles.marks}
      paginationStyleItem={styles.mark}
      paginationStyleItemActive={styles.mark}
      paginationDefaultColor={isOnWhite ? '#00000017' : '#5E5E5E'}
      activeDotColor={isOnWhite ? '#000000' : '#FFFFFF'}
      style={{ height: heights[first.template ?? ''] ?? 250 }}
    />
  );
}

interface TileProps extends Required<Pick<PostSliderProps, 'attributes'>>, Pick<PostSliderProps, 'onAction'> {
  post: SlidePost;
}

function Tile({ post, attributes, onAction }: TileProps) {
  const { template, title, action } = post;
  if (template === 'template-5') {
    return <PostTemplateFive attributes={attributes} data={post} title={title} onAction={onAction} />;
  }
  const PictureTile = template === 'template-6' ? PostTemplateSix : PostTemplateTwo;
  const open = action && onAction && (() => void onAction(action));
  return <PictureTile data={post} title={title} onClick={open} />;
}

const styles = StyleSheet.create({
  slide: { borderRadius: 5, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  marks: { bottom: 10, gap: 7 },
  mark: { width: 14, height: 1, margin: 0, borderRadius: 0 },
});
