/*
 * Supplies a tall tile to CollectionScroller, which sizes and scrolls the frames. The whole tile
 * is one press target, so its button text is plain text. On a press the action first goes through
 * towards, which rewrites those for the store page, and then to pressTile.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { CrossArrowSvg } from '../../icons/CrossArrowSvg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { CollectionScroller, type CollectionTile, pressTile } from './CollectionScroller';

const { color, spacing } = HvnStyleTokens;

export const VerticalCollectionScroller = (props: BlockViewProps<{ title?: string }>) => (
  <CollectionScroller {...props} tile={tile} />
);

const storePage = 'OurStore';

/** The page of the stores is opened with what is to be looked for there. */
function towards(action: ActionRecord | undefined): ActionRecord | undefined {
  // A missing action leaves here too, as undefined.
  if (action?.pageId !== storePage) return action;
  // With pageData "Pune" the new action carries params of searchedTxt "Pune". Other fields of the
  // old action are dropped.
  const searchedTxt = valueAt(action, 'params.pageData');
  return { pageId: storePage, action: 'OPEN_INAPP_PAGE', params: { searchedTxt } };
}

function TallTile(props: BlockViewProps<CollectionTile>) {
  // If towards returns undefined, the default parameter of pressTile applies, which is this same
  // plovistaAction.
  const { featureImage, title, description, buttonText, plovistaAction } = props.attributes;
  return (
    <GuardedTouchable onPress={() => pressTile(props, towards(plovistaAction))} style={styles.tile}>
      {featureImage ? <UrlImage uri={featureImage} resizeMode="cover" style={styles.picture} /> : null}
      <View style={styles.line}>
        <HvnText face="semiBold" size="md" style={styles.title}>
          {title}
        </HvnText>
        <CrossArrowSvg color={color.primary} />
      </View>
      <HvnText size="small" color="lightText">
        {description}
      </HvnText>
      {buttonText ? (
        <HvnText face="medium" color="primary">
          {buttonText}
        </HvnText>
      ) : null}
    </GuardedTouchable>
  );
}

const tile = { View: TallTile };

/**
 * The title may shrink, so a long one wraps and leaves room for the arrow.
 */
const styles = StyleSheet.create({
  tile: { gap: spacing.mini },
  picture: { width: '100%', height: 350, borderRadius: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.small },
  title: { flexShrink: 1 },
});
