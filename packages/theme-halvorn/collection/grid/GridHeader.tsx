import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import { openUrl } from '@plovista/platform/links';
import { HtmlView } from '@plovista/uikit/html/HtmlView';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { collectionTemplate } from '../collectionTemplate';
import { CollectionFilm } from './CollectionFilm';
import type { CollectionVideo } from './GetVideo';

const { color, font, spacing } = HvnStyleTokens;

export interface GridHeaderTexts {
  title?: string;
  subTitle?: string;
  description?: string;
}

type SaleBannerProps = Pick<BlockViewProps, 'BlockItemRender' | 'onAction'> & { pageData: unknown };

/** What a sale says of itself above its products. */
export const SaleBanner = ({ BlockItemRender, onAction, pageData }: SaleBannerProps) => (
  <BlockItemRender
    block={{ name: 'halvorn/collection-banner', attributes: {} }}
    blockData={pageData}
    onAction={onAction}
  />
);

interface GridHeaderProps extends SaleBannerProps {
  /** They take the place of the collection's own. */
  texts: GridHeaderTexts;
  totalCount: unknown;
  video?: CollectionVideo;
}

/** Stands above a collection's products, and scrolls with them. */
export function GridHeader({ texts, totalCount, video, ...props }: GridHeaderProps) {
  const { pageData } = props;
  if (collectionTemplate(pageData) === 'sale') return <SaleBanner {...props} />;
  const collection = valueAt(pageData, 'collection') as GridHeaderTexts | null | undefined;
  if (!collection) return null;
  const {
    title = collection.title,
    subTitle = typeof totalCount === 'number' ? `${totalCount} items` : undefined,
    description = collection.description,
  } = texts;
  return (
    <View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <HvnText role="heading" face="semiBold" size="lg" style={styles.title}>
            {title}
          </HvnText>
          {subTitle ? (
            <HvnText size="mini" color="lightText">
              {subTitle}
            </HvnText>
          ) : null}
        </View>
        {description ? (
          <HtmlView
            html={`<div>${description}</div>`}
            faces={faces}
            tagStyles={tagStyles}
            onLinkPress={openLink}
          />
        ) : null}
      </View>
      {video && <CollectionFilm video={video} title={title} />}
    </View>
  );
}

const openLink = (url: string) =>
  void openUrl(url).catch((error) => logError('A link could not be opened', error));

const faces = { regular: font.family.regular, bold: font.family.semiBold };
const tagStyles = { div: { color: color.lightText, fontSize: font.size.base, lineHeight: 22 } };

const styles = StyleSheet.create({
  texts: { gap: spacing.nano, paddingHorizontal: spacing.md, paddingVertical: spacing.md },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.small },
  title: { maxWidth: '85%' },
});
