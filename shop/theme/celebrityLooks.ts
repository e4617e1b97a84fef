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
    vesko_styles_grid_left_image_1: image('vesko-pocket-square-terracotta', 540, 790),
    vesko_styles_grid_right_image_1: image('vesko-collar-linen-white', 540, 790),
    style_video: video('vesko-fitting', 1020, 1740),
    vesko_styles_grid_left_image_2: image('vesko-tie-wine', 410, 600),
    vesko_styles_grid_right_image_2: image('vesko-belt-tobacco', 410, 600),
    vesko_styles_center_image_2: image('vesko-balcony-terracotta', 1080, 1380),
    vesko_styles_left_image_2: image('vesko-cardigan-forest', 470, 610),
    collection: [shop.catalogue.celebrityLooks],
  },
];
