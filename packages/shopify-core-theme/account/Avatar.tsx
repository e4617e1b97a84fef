/*
 * Shows a round badge with up to two initials, or a profile icon of the same size when neither
 * name gives one.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';
import { UserProfile } from '../icons';
import type { Shopper } from './useShopper';

/**
 * The one width also sets the height, and half of it the radius, which makes the circle.
 */
interface AvatarProps {
  user: Shopper;
  width: number;
  /** A step of the type scale, for the initials. */
  textSize: string;
}

/** The shopper's initials, or somebody without a name. */
export function Avatar({ user, width, textSize }: AvatarProps) {
  // Spreading splits by code point, so a first character outside the basic plane is not cut in
  // half. 'Ada' and '' give 'A'; two empty names give ''.
  const initials = [user.firstName, user.lastName].map((name) => [...name][0] ?? '').join('');
  if (!initials) return <UserProfile width={width} height={width} />;
  return (
    <View
      style={{
        width,
        height: width,
        borderRadius: width / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: '#E2E8F0',
      }}
    >
      <ThemeText size={textSize} fontFamily="medium" color="#94A3B8">
        {initials}
      </ThemeText>
    </View>
  );
}
