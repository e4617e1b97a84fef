import { image } from '../media';

export const millLogos = ['castellaro', 'northbeck', 'suryatara', 'lanificio', 'highfold'].map((name) => ({
  image: image(`mill-${name}-logo`, 480, 160),
}));

export const threadDetails = [
  { image: image('thread-count-100', 660, 860), title: '100s: crisp and easy to wear every day' },
  { image: image('thread-count-140', 660, 860), title: '140s: finer, with a soft sheen' },
  { image: image('thread-count-200', 660, 860), title: '200s: as light as a shirt can be' },
];
