import { listOf, type Media } from '../../settings';

interface VeskoPage {
  header_video?: Media;
  khotachiwadi_image?: Media;
  description?: string;
  tailored_images?: { image?: Media }[];
  vesko_styles_left_image_1?: Media;
  vesko_styles_right_image_1?: Media;
  vesko_styles_center_image?: Media;
  vesko_styles_grid_left_image_1?: Media;
  vesko_styles_grid_right_image_1?: Media;
  style_video?: Media;
  vesko_styles_grid_left_image_2?: Media;
  vesko_styles_grid_right_image_2?: Media;
  vesko_styles_center_image_2?: Media;
  vesko_styles_left_image_2?: Media;
  /** The ids of collections, of which the first counts. */
  collection?: string[];
}

/** The films, pictures and garments of the story, as the settings have them. */
export const veskoPage = (): VeskoPage => listOf<VeskoPage>('vesko_page_data')?.[0] ?? {};
