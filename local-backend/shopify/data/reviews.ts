/*
 * Makes up the reviews of a product from fixed lists, with no randomness and nothing stored. The
 * handle is turned into one number, and that number decides how many reviews there are and,
 * together with a review's position, everything in them. `averageOf` then sums up the ratings of
 * such a list. Because the lists are indexed by remainder, adding or removing a name or an opinion
 * reshuffles the reviews of many products.
 */
import { numberOf } from '../ids';

export interface Review {
  rating: number;
  title: string;
  body: string;
  name: string;
  daysAgo: number;
  /** Whether the reviewer has bought the product here. */
  verified: boolean;
  /** How many pictures came with it. */
  pictures: number;
}

const names = [
  'Aarav S.',
  'Kabir M.',
  'Rohan D.',
  'Vikram R.',
  'Neel P.',
  'Imran K.',
  'Dev A.',
  'Joseph T.',
  'Harsh V.',
  'Sameer B.',
  'Aditya N.',
  'Farhan Q.',
  'Nikhil J.',
  'Karan G.',
];

/**
 * There are 23 entries, and `reviewsOf` walks them in steps of 5. As the two share no factor, 23
 * reviews in a row use each opinion once. With 25 entries the same five would keep coming back.
 */
const opinions: readonly [rating: number, title: string, body: string][] = [
  [
    5,
    'Fits like it was mine already',
    'I gave my usual measurements and changed nothing afterwards. The shoulders are exactly where they should be.',
  ],
  [
    5,
    'Second one this year',
    'Bought the first for a wedding, the second because I kept wearing the first to work.',
  ],
  [4, 'Very good, a little long', 'Beautiful cloth. I would ask for an inch less in length next time.'],
  [
    5,
    'The colour is right',
    'Looks in daylight exactly as it does here, which I cannot say of much else in my cupboard.',
  ],
  [4, 'Worth the wait', 'It came two days later than planned, but I understand why once I put it on.'],
  [
    3,
    'Good cloth, slow alteration',
    'The first fit was tight across the chest. The store put it right without asking a question, in ten days.',
  ],
  [5, 'Washed ten times', 'No fading, no twisting, buttons all in place.'],
  [5, 'My father asked where it is from', 'He has never asked me that before.'],
  [4, 'Comfortable through a Chennai May', 'Light, and it does not cling. It creases, of course.'],
  [2, 'Not my shade', 'Well made, but darker than I wanted. The exchange was easy.'],
  [5, 'The details', 'Look at the inside seams. Someone cared.'],
  [4, 'A safe gift', 'Bought for my brother, who is hard to please. He kept it.'],
  [5, 'From the tailor to the train', 'Folded into a bag for nine hours, on a hanger for one, and ready.'],
  [3, 'Runs warm', 'Lovely from October to March. For April I have others.'],
  [5, 'My size, at last', 'Long arms, short back. Nobody else ever got both right.'],
  [4, 'Buttons could be thicker', 'Everything else is as good as it gets at this price, and then some.'],
  [5, 'Ordered by my wife', 'She says I may not wear anything else on Sundays.'],
  [1, 'Came with a pulled thread', 'It was replaced within the week, but I had a wedding to go to.'],
  [5, 'Softer every time', 'Stiff out of the box. After the third wash I understood.'],
  [4, 'Honest pictures', 'What is on the page is what was in the parcel.'],
  [5, 'Three compliments before lunch', 'One of them from the man who sells me tea.'],
  [2, 'Needs an iron', 'I do not own one, which I should have thought of.'],
  [4, 'Good with everything', 'Dark trousers, light trousers, once with a bundi. It never looked wrong.'],
];

/** What is so well known that far more has been said of it. */
const muchDiscussed: Readonly<Record<string, number>> = { 'white-irish-linen-shirt': 23 };

/** What shoppers wrote of a product; the same in every run. */
export function reviewsOf(handle: string): Review[] {
  // Take 47 as an example: 47 % 10 gives seven reviews. The first is opinion 47 % 23 = 1 by name
  // 47 % 14 = 5, written 3 + 0 + 5 = 8 days ago; the second is opinion 6 by name 8, 19 days ago. A
  // number ending in 0 gives an empty list, unless the handle is in `muchDiscussed`.
  const start = numberOf(`reviews of ${handle}`);
  return Array.from({ length: muchDiscussed[handle] ?? start % 10 }, (_, index) => {
    const [rating, title, body] = opinions[(start + index * 5) % opinions.length] ?? [5, '', ''];
    // Steps of 3 through 14 names repeat nobody within the first 14 reviews; the fifteenth is by
    // the first name again.
    const name = names[(start + index * 3) % names.length] ?? '';
    return {
      rating,
      title,
      body,
      name,
      daysAgo: 3 + index * 11 + (start % 7),
      verified: (start + index) % 5 > 0,
      pictures: index % 3 === 1 ? 1 + ((start + index) % 4) : 0,
    };
  });
}

/**
 * Without reviews the result is 0, where the division alone would give NaN. It isn't rounded: 5, 4
 * and 4 make 4.333…
 */
export const averageOf = (reviews: readonly Pick<Review, 'rating'>[]) =>
  reviews.length ? reviews.reduce((total, { rating }) => total + rating, 0) / reviews.length : 0;
