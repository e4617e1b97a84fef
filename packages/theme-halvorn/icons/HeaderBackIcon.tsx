import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { View } from 'react-native';
import { BackSvg } from './lineIcons';

/** The back arrow of page headers. It points to where the text begins. */
export function HeaderBackIcon() {
  const isMirrored = useIsRightToLeft();
  return (
    <View style={[{ marginLeft: 4 }, isMirrored && { transform: [{ scaleX: -1 }] }]}>
      <BackSvg />
    </View>
  );
}
