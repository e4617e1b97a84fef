import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { View } from 'react-native';
import { AnySwiper } from '../swipers/AnySwiper';
import { placeholderPicture } from './placeholderPicture';

const titles = ['Lorem ipsum dolor', 'Sit amet consectetur', 'Adipiscing elit sed', 'Do eiusmod tempor'];

/** Four sample articles, which turn by themselves. */
export function CarouselBlock() {
  const { color } = usePvThemeState();
  const imageList = titles.map((title) => ({
    uri: placeholderPicture(title),
    title,
    authorName: 'Lorem Ipsum',
    timeStamp: '2 days ago',
  }));
  return (
    <View style={{ height: 280, backgroundColor: color.dark }}>
      <AnySwiper
        attributes={{ imageList, title: true, autoplay: true, resizeMode: 'cover', customImageHeight: 280 }}
      />
    </View>
  );
}
