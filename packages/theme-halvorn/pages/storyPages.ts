import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { block, framed, pincode, white } from './pageParts';

const story = (title: string, name: string, ...more: BlockRecord[]): InAppPageRecord =>
  framed(title, [block(name), ...more], { attributes: white() });

/** What the brand stands for. Their headers are hidden, so their titles show nowhere. */
export const storyPages: Record<string, InAppPageRecord> = {
  // Two of its buttons open the search for a store.
  AboutUs: story('About Us', 'halvorn/about-us', pincode()),
  ExpertTailoringAndFit: story('Expert Tailoring & Fit', 'halvorn/expert-tailoring-and-fit'),
  LuxuriousFabrics: story('Luxurious Fabrics', 'halvorn/luxurious-fabrics'),
  PersonalisedService: story('Personalised Service', 'halvorn/personalised-service'),
  CompositionDetails: story('Compositions', 'halvorn/composition-details'),
  OurMillsDetails: story('Our Mills', 'halvorn/our-mills-details'),
  WeavesDetails: story('Weaves', 'halvorn/weaves-details'),

  TheGentleManCut: framed(
    "Gentleman's Cut",
    [
      block('halvorn/gentleman-cut-hero-banner'),
      block('halvorn/about-thread-count', {}, 'gentleman-about-thread'),
      block('halvorn/gentleman-whats-in-weave', {}, 'gentleman-whats-in-weave'),
      block('halvorn/gentleman-fabrics'),
      block('halvorn/explore-gentleman-cut'),
    ],
    // A list that draws what comes into view: the page is long, and plug-ins add to it.
    { type: 'normal', attributes: { renderType: undefined } },
  ),

  Vesko: framed('Vesko', [block('halvorn/vesko')]),
};
