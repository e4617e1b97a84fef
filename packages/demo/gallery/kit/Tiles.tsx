/*
 * Builds one article and shows it in sliders and in single tiles, with and without its picture.
 * The picture comes from the block's attributes. `onAction` goes to both sliders and to the first
 * single tile; the last two tiles get no handler.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { PostSlider } from '@plovista/uikit/components/posts/PostSlider';
import { PostTemplateFive } from '@plovista/uikit/components/posts/PostTemplateFive';
import { PostTemplateFour } from '@plovista/uikit/components/posts/PostTemplateFour';
import type { TilePost } from '@plovista/uikit/components/posts/tile';

/** Articles in tiles, which get theirs beside their attributes. */
export function Tiles({ attributes: { picture }, onAction }: BlockViewProps<{ picture?: string }>) {
  // Used by the article and by the first single tile's attributes, so both lead to the same page.
  const action = { action: 'OPEN_INAPP_PAGE', pageId: 'gallery-kit-post' };
  const post: TilePost = {
    title: 'How a jacket learns to sit like a second skin',
    image: picture,
    category: 'Workroom',
    author: 'Asha Rao',
    content: 'It takes three fittings, and a tailor who looks at the man before he looks at the cloth.',
    action,
  };
  // The spread makes a copy, so `post` keeps its picture.
  const withoutPicture = { ...post, image: undefined };
  // The second slider mixes an entry that names its template with one that names none.
  return (
    <>
      <PostSlider
        data={[
          { ...post, template: 'template-2' },
          { ...withoutPicture, template: 'template-6' },
        ]}
        onAction={onAction}
      />
      <PostSlider data={[{ ...post, template: 'template-5' }, post]} onAction={onAction} />
      <PostTemplateFour attributes={{ plovistaAction: action }} data={post} onAction={onAction} />
      <PostTemplateFour attributes={{}} data={withoutPicture} />
      <PostTemplateFive attributes={{}} data={withoutPicture} title={post.title} />
    </>
  );
}
