/*
 * Lists the mills' logos and the thread counts, each entry with a picture of the size its list
 * uses.
 */
import { image } from '../media';

/** As wide as their strip needs them to start again unseen. */
export const millLogos = ['castellaro', 'northbeck', 'suryatara', 'lanificio', 'highfold'].map((name) => ({
  image: image(`mill-${name}-logo`, 458, 160),
}));

/**
 * The count stands in the picture's name and in the title, so change both together.
 */
export const threadDetails = [
  { image: image('thread-count-100-poplin-sky', 660, 860), title: '100s: crisp and easy to wear every day' },
  { image: image('thread-count-140-herringbone-ecru', 660, 860), title: '140s: finer, with a soft sheen' },
  { image: image('thread-count-200-twill-white', 660, 860), title: '200s: as light as a shirt can be' },
];
