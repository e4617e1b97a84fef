import { settings } from '../../settings';

/** The address of a picture that the configuration has for the page. */
export const pictureOf = (name: 'top' | 'center' | 'bottom'): string | undefined =>
  (settings[`traveling_stylist_${name}_image`] as { url?: string } | undefined)?.url;

interface Step {
  icon?: { url?: string };
  title: string;
  subTitle: string;
  description: string;
}

interface Quote {
  user: string;
  description: string;
}

interface Question {
  title: string;
  description: string;
}

export const steps = () => (settings.stylist_how_it_works ?? []) as Step[];
export const quotes = () => (settings.stylist_social_proof ?? []) as Quote[];
export const questions = () => (settings.stylist_faqs ?? []) as Question[];
