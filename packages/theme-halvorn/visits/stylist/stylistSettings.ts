import { listOf, mediaOf } from '../../settings';

/** The address of a picture that the configuration has for the page. */
export const pictureOf = (name: 'top' | 'center' | 'bottom'): string | undefined =>
  mediaOf(`traveling_stylist_${name}_image`).url;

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

export const steps = () => listOf<Step>('stylist_how_it_works') ?? [];
export const quotes = () => listOf<Quote>('stylist_social_proof') ?? [];
export const questions = () => listOf<Question>('stylist_faqs') ?? [];
