/*
 * Draws one picture with a caption of up to two lines, sized as a share of the screen's width. A
 * press either records the click and runs the tile's action or falls back to the caller's onPress,
 * never both.
 */
import { type StyleProp, type TextStyle, View } from 'react-native';
import { PlainPicture } from '../../images/PlainPicture';
import { createStyleSheet, useStyles } from '../../theme/styleSheet';
import { useOrientation } from '../../theme/useOrientation';
import type { OnAction } from '../../types';
import { BaseText } from '../../ui/BaseText';
import { BaseTouchable } from '../../ui/BaseTouchable';
import { type ClickAttributes, imageUrl, tileAccessibility, trackBlockClick } from '../blockClick';
import { type ImageBox, ratioOf } from './ratio';

export interface GridItemAttributes extends ClickAttributes {
  uri?: string;
  text?: string;
  thumbnail_meta?: ImageBox;
  imageContainerStyle?: ImageBox;
  numColumns?: number | string;
  enableGap?: boolean;
}

export interface GridItemBlockProps {
  attributes: GridItemAttributes;
  clientId?: string;
  onAction?: OnAction;
  onPress?: () => void;
  captionStyle?: StyleProp<TextStyle>;
}

/** One image tile of a grid, with an optional caption. */
export function GridItemBlock({ attributes, clientId, onAction, onPress, captionStyle }: GridItemBlockProps) {
  const { styles } = useStyles(styleSheet);
  const { screenWidth } = useOrientation();
  const { uri, image, text, thumbnail_meta, imageContainerStyle, enableGap, plovistaAction } = attributes;
  const url = uri || imageUrl(image);
  const gap = enableGap ? 4 : 0;
  // A missing count means 4 columns. Zero or text that is no number becomes 1, which keeps the
  // division below from giving no usable width.
  const columns = Number(attributes.numColumns ?? 4) || 1;
  // An action without an onAction to run it counts as no action: the press goes to the caller and
  // this tile records no click.
  const press = () => {
    if (!plovistaAction || !onAction) return onPress?.();
    trackBlockClick({ blockType: 'plovista_grid', clientId, attributes, resourceUrl: url });
    void onAction(plovistaAction);
  };

  // The margins are taken off the width, so a full row still fits: 400 wide in 4 columns with a
  // gap of 4 gives 92 for the tile plus 4 on either side, 100 in all. For the picture,
  // imageContainerStyle also steps in when thumbnail_meta is there but gives no ratio; the last
  // resort is a square.
  return (
    <BaseTouchable
      clientId={clientId}
      onPress={press}
      {...tileAccessibility(attributes, text)}
      style={{ width: screenWidth / columns - 2 * gap, margin: gap, marginBottom: text ? 20 : gap }}
    >
      <View style={{ aspectRatio: ratioOf(thumbnail_meta) ?? ratioOf(imageContainerStyle) ?? 1 }}>
        <PlainPicture source={{ uri: url }} style={styles.picture} />
      </View>
      {text ? (
        <BaseText size="sm" numberOfLines={2} style={[styles.caption, captionStyle]}>
          {text}
        </BaseText>
      ) : null}
    </BaseTouchable>
  );
}

const styleSheet = createStyleSheet(() => ({
  picture: { width: '100%', height: '100%' },
  caption: { marginTop: 4, textAlign: 'center' },
}));
