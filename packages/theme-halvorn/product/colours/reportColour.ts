import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import type { ColourProduct } from './colourProduct';

/** Reports that a shopper went from one colour, whose name is given, to another. */
export const reportColour = ({ custom_colour }: ColourProduct, product_name?: string): void =>
  void GoogleAnalytics('color_interaction', { colour_name: custom_colour?.value, product_name });
