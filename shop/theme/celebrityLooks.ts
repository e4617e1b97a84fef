import shop from '../../shop.json';
import { image, video } from '../media';

/** The story of a celebrity's day in the shop's clothes. Its page reads the first entry only. */
export const celebrityLooks = [
  {
    header_video: video('vesko-opening', 1080, 1740),
    khotachiwadi_image: image('vesko-old-town', 580, 680),
    description:
      'One morning in the lanes of an old quarter, five outfits and a man who knows what he likes.',
    tailored_images: ['vesko-linen-suit', 'vesko-white-shirt', 'vesko-navy-jacket'].map((name) => ({
      image: image(name, 620, 920),
    })),
    vesko_styles_left_image_1: image('vesko-doorway', 890, 800),
    vesko_styles_right_image_1: image('vesko-stairs', 850, 1270),
    vesko_styles_center_image: image('vesko-courtyard', 1020, 1440),
    vesko_styles_grid_left_image_1: image('vesko-cuff', 540, 790),
    vesko_styles_grid_right_image_1: image('vesko-collar', 540, 790),
    style_video: video('vesko-fitting', 1020, 1740),
    vesko_styles_grid_left_image_2: image('vesko-hat', 410, 600),
    vesko_styles_grid_right_image_2: image('vesko-shoes', 410, 600),
    vesko_styles_center_image_2: image('vesko-balcony', 1080, 1380),
    vesko_styles_left_image_2: image('vesko-portrait', 470, 610),
    collection: [shop.catalogue.celebrityLooks],
  },
];
