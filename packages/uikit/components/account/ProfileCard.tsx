import { Icon } from '@plovista/app/ui/Icon';
import { entriesOf } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';
import { user_placeholder } from '../../images/user_placeholder';
import { Card } from '../cards/Card';

interface ProfileAttributes {
  title?: string;
  subtitle?: string;
  description?: string;
  phone?: string;
  /** An address, or a record with one. */
  image?: string | { url?: string } | null;
  /** Where else the person is to be found. */
  socialLinks?: { id?: string | number; title: string }[];
  plovistaAction?: ActionRecord;
}

/** Who somebody is. */
export function ProfileCard({ attributes, onAction, onPress }: KitViewProps<ProfileAttributes>) {
  const { title, subtitle, description, phone, image, socialLinks, plovistaAction } = attributes;
  const { color, font } = usePvThemeState();
  return (
    <Card
      attributes={{
        type: 'type-2',
        titleMeta: subtitle,
        title,
        excerpt: description,
        desc: phone,
        featureImg: typeof image === 'string' ? image : image?.url,
        imgSrc: user_placeholder,
        plovistaAction,
      }}
      onAction={onAction}
      onPress={onPress}
    >
      <View style={styles.links}>
        {entriesOf(socialLinks).map((link, index) => (
          <View key={link.id ?? index} style={[styles.link, { backgroundColor: color.light }]}>
            <Icon name={link.title.toLowerCase()} size={font.size.semi} color={color.dark} />
            <PlovistaText category="smallButtonText">{link.title}</PlovistaText>
          </View>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 8, borderRadius: 6 },
});
