/*
 * Shows one parcel as overlapping round thumbnails next to a column of its tracking entries.
 * Parcel reads the pictures, the courier and the tracking list from useFulfillments, then hands
 * the pictures to Thumbnails and each entry to a Tracking. Presses do no work here: they are sent
 * out as actions through onAction, which may be absent.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { markFromOutside } from '@plovista/core/template/outside';
import { useFulfillments } from '@plovista/shopify/hooks/orders/useFulfillments';
import { Button } from '@plovista/ui/buttons/Button';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { FulfillmentTrackingInfo } from '@shopify/hydrogen-react/storefront-api-types';
import { View } from 'react-native';
import { StartText } from '../text/StartText';

/** One parcel of an order: what is in it, and where it can be followed. */
export function Parcel({ attributes, onAction }: BlockViewProps) {
  // The courier belongs to the parcel as a whole, so each tracking entry is given the same one.
  // Without trackingInfo the column stays empty but still takes its space.
  const { images, trackingCompany, trackingInfo } = useFulfillments({ attributes });
  const { styles } = useStyles(styleSheet);
  return (
    <View style={styles.parcel}>
      {images.length > 0 && <Thumbnails images={images} />}
      <View style={styles.trackings}>
        {trackingInfo?.map((tracking, index) => (
          <Tracking key={index} {...tracking} company={trackingCompany} onAction={onAction} />
        ))}
      </View>
    </View>
  );
}

/** As many as have a picture of their own. */
const shown = 2;

/**
 * Draws the first pictures and counts the others in a badge. The list must not be empty for this
 * to show anything, which Parcel checks beforehand.
 */
function Thumbnails({ images }: { images: string[] }) {
  const { styles, theme } = useStyles(styleSheet);
  // Five pictures leave 3, shown as "+3". Two leave 0 and one leaves -1, and neither draws a
  // badge.
  const more = images.length - shown;
  return (
    <View style={styles.thumbnails}>
      {images.slice(0, shown).map((uri, index) => (
        <View key={index} style={[styles.thumbnail, index > 0 && styles.overlapping]}>
          <UrlImage uri={uri} resizeMode="cover" style={styles.picture} />
        </View>
      ))}
      {more > 0 && (
        <View style={[styles.thumbnail, styles.overlapping, styles.more]}>
          <ThemeText size="sm" fontFamily="medium" color={theme.colors.lightText}>{`+${more}`}</ThemeText>
        </View>
      )}
    </View>
  );
}

/**
 * The tracking fields of the Storefront API, with the parcel's courier and the action handler
 * added, so that Parcel can spread an entry straight into the props.
 */
interface TrackingProps extends FulfillmentTrackingInfo {
  company?: string | null;
  onAction?: OnAction;
}

/**
 * The copy button needs a number and the Track button needs a url, each checked on its own, so an
 * entry may offer both, one or neither. A missing number or company is written as empty text
 * instead of "null" or "undefined".
 */
function Tracking({ number, url, company, onAction }: TrackingProps) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const { text } = theme.colors;
  return (
    <View style={styles.tracking}>
      <View style={styles.facts}>
        <View style={styles.number}>
          <StartText
            size="sm"
            color={text}
            style={styles.shrinking}
          >{`Tracking Id: ${number ?? ''}`}</StartText>
          {number ? (
            <AppTouchable
              onPress={() => void onAction?.({ action: 'COPY_TO_CLIPBOARD', text: number })}
              hitSlop={hitArea(16)}
              accessibilityLabel={`${translate('Copy')} ${number}`}
            >
              <Icon name="copy" size={16} color={text} />
            </AppTouchable>
          ) : null}
        </View>
        <StartText size="sm" color={text}>{`Partner: ${company ?? ''}`}</StartText>
      </View>
      {url ? (
        <Button
          title="Track"
          size="sm"
          isOutline
          color={text}
          // A courier's page has no business with the app's actions.
          onPress={() => void onAction?.(markFromOutside({ action: 'OPEN_IN_WEBVIEW', url }))}
        />
      ) : null}
    </View>
  );
}

/**
 * Side of a thumbnail. Half of it, 20, is the corner radius that makes the square a circle, so all
 * three values must change together.
 */
const size = 40;

/**
 * Each overlapping thumbnail starts 14 before the previous one ends, so it adds 26 to the width:
 * two pictures and a badge take 40 + 26 + 26 = 92. The border in the background colour keeps the
 * circles apart where they overlap.
 */
const styleSheet = createStyleSheet(({ colors }) => ({
  parcel: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  thumbnails: { flexDirection: 'row' },
  thumbnail: {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 2,
    borderColor: colors.background,
    overflow: 'hidden',
    backgroundColor: colors.lightBackground,
  },
  overlapping: { marginStart: -14 },
  picture: { width: '100%', height: '100%' },
  more: { alignItems: 'center', justifyContent: 'center' },
  trackings: { flex: 1, gap: 12 },
  tracking: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  facts: { flex: 1, gap: 4 },
  number: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinking: { flexShrink: 1 },
}));
