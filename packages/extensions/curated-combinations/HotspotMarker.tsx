import { Icon } from '@plovista/app/ui/Icon';
import { toInteger } from '@plovista/core/appSettings/readers';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/** A garment in the picture: where it is, in points from the upper left corner, and what there is to say of it. */
export interface Hotspot {
  product_gid?: string;
  anchor_x?: number | string;
  anchor_y?: number | string;
  caption?: string;
  heading?: string;
  content?: string;
}

interface HotspotMarkerProps {
  hotspot: Hotspot;
  productTitle: string;
}

/** A mark on the picture; pressed, it opens a card that tells about the garment. */
export function HotspotMarker({ hotspot, productTitle }: HotspotMarkerProps) {
  const { anchor_x, anchor_y, caption, heading, content } = hotspot;
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const place = { left: toInteger(anchor_x) || 0, top: toInteger(anchor_y) || 0 };
  return (
    <>
      <AppTouchable
        accessibilityLabel={heading || productTitle}
        onPress={() => setOpen(true)}
        hitSlop={hitArea(ringSize, ringSize)}
        style={[styles.ring, place]}
      >
        <View style={styles.disc}>
          <Icon name="plus" size={14} color="#1E232C" />
        </View>
      </AppTouchable>
      <AppModal
        isVisible={isOpen}
        onClose={close}
        placement="bottom"
        label={heading || productTitle}
        backgroundColor="transparent"
      >
        <CloseButton size={20} onPress={close} style={styles.close} />
        <ScrollView style={styles.panel} contentContainerStyle={styles.texts}>
          {caption && (
            <ThemeText size="sm" color="#6B7280">
              {caption}
            </ThemeText>
          )}
          {heading && (
            <ThemeText size="2xl" fontFamily="bold">
              {heading}
            </ThemeText>
          )}
          {content && <ThemeText style={styles.content}>{content}</ThemeText>}
        </ScrollView>
      </AppModal>
    </>
  );
}

const ringSize = 36;

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    width: ringSize,
    height: ringSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ringSize / 2,
    backgroundColor: '#FFFFFF73',
  },
  disc: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: '#FFFFFF',
  },
  close: { alignSelf: 'center', marginBottom: 12, borderRadius: 22, backgroundColor: '#FFFFFF' },
  panel: {
    flexGrow: 0,
    flexShrink: 1,
    marginHorizontal: 12,
    marginBottom: 12,
    borderRadius: 20,
    backgroundColor: '#FFFFFF',
  },
  texts: { gap: 4, padding: 20 },
  content: { marginTop: 8 },
});
