import { type FeatureCardProps, FeatureCard as ThemeCard } from '@plovista/ui/content/FeatureCard';
import { useTextLooks } from '../../theme/useTextLooks';

/** Something that the shop offers, as a picture or an icon with a few words. */
export function FeatureCard(props: FeatureCardProps) {
  const looks = useTextLooks({ title: ['bodyParagraphBold', 'dark'], subTitle: ['bodySubText', 'dark'] });
  return <ThemeCard {...props} looks={looks} />;
}
