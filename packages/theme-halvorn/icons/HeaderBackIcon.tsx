import { View } from 'react-native';
import { AlongText } from './AlongText';
import { BackSvg } from './lineIcons';

/** The back arrow of page headers. It points to where the text begins. */
export const HeaderBackIcon = () => (
  <View style={{ marginLeft: 4 }}>
    <AlongText>
      <BackSvg />
    </AlongText>
  </View>
);
