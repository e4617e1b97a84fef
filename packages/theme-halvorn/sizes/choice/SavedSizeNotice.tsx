import { useTranslate } from '@plovista/app/theme/translations';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import type { FitProfile } from '../profiles/fitProfile';

const { color, spacing } = HvnStyleTokens;

interface SavedSizeNoticeProps {
  /** Of a garment that is made to the customer's own measures. */
  profile?: FitProfile;
  selectedSize?: string | null;
}

/** Which size the garment will have, and how the shop knows. */
export function SavedSizeNotice({ profile, selectedSize }: SavedSizeNoticeProps) {
  const translate = useTranslate();
  if (!profile && !selectedSize) return null;
  return (
    <View style={styles.panel}>
      <HvnText size="small" color="textGray" style={styles.text}>
        {profile
          ? `${translate('Your size is saved with us. ')}${profile.updatedBy}${translate(' updated your size on')} ${dayjs.unix(profile.updatedOn).format('DD MMM, YYYY')}`
          : `${translate('Your Last Selected Size : ')}${selectedSize}`}
      </HvnText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: spacing.base, borderRadius: spacing.nano, backgroundColor: color.backgroundYellow },
  text: { lineHeight: 19 },
});
