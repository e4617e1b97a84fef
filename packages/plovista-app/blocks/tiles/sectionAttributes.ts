import type { CardAttributes } from './CoreBlockCard';

export interface SectionAttributes extends CardAttributes {
  showViewMoreButton?: unknown;
  ctaText?: string;
  enableGap?: boolean;
  __plovista_analytics?: { blockLabel?: string };
}

/** The card of a section of tiles: its title and its button show only where they are switched on. */
export const sectionAttributes = (attributes: SectionAttributes): CardAttributes => ({
  ...attributes,
  title: attributes.showTitle ? attributes.title : '',
  accessButton: attributes.showViewMoreButton ? attributes.ctaText : '',
});
