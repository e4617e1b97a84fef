/*
 * Runs hand-written profiles through `readProfiles` and then through the lookup rules, so that the
 * rules get cleaned profiles and not raw answers. One table gives the same product and profiles to
 * `findSavedByType` and `findSavedByMake`, which shows where the two part. The tests below it
 * cover `findProfile` together with `savedSizeOf`, and which list of an answer `readProfiles`
 * takes.
 */
import { readProfiles, type SizedProduct, savedSizeOf } from './fitProfile';
import { findProfile, findSavedByMake, findSavedByType } from './profileRules';

/**
 * `value` may be a number: `readProfiles` turns 32 into '32'. Fields left out here come back as
 * empty text or 0.
 */
const profile = (categoryName: string, designType: string, value: unknown, isRecommended = false) => ({
  categoryName,
  designType,
  sizora: { stdSize: { value, isRecommended } },
});
const read = (...fitProfiles: unknown[]) => readProfiles({ fitProfiles, guestProfiles: [] });

const readyShirt = { productType: 'Shirt', tags: ['Product Type-ready-to-wear'] };
const halfSewnJacket = { productType: 'Jackets', tags: ['Product Type-Semi-Stitched'] };

const madeShirt = profile('shirt', 'CUSTOM_DESIGN', 'm');
const proposedShirt = profile('shirt', 'CUSTOM_DESIGN', 'm', true);
const shelfShirt = profile('shirt', 'READY_TO_WEAR', 'l');
const chinos = profile('chinos', 'CUSTOM_DESIGN', 32);

/**
 * False means that no profile settles the size; otherwise it is the size itself, or `measured` for
 * a profile without one.
 */
type Case = [
  name: string,
  product: SizedProduct,
  profiles: object[],
  byType: string | false,
  byMake: string | false,
];

const measured = 'to measure';

// Order matters within a row: proposed chinos ahead of chosen ones give false, because the first
// profile of the type counts. A shelf size settles an untagged shirt by type, but not by make.
it.each<Case>([
  ['a shirt', { productType: 'Shirt' }, [madeShirt], measured, measured],
  ['a shirt whose size is only proposed', { productType: 'Shirt' }, [proposedShirt], measured, measured],
  ['a shirt without a profile', { productType: 'Shirt' }, [chinos], false, false],
  ['a made shirt with a shelf size', { productType: 'Shirt' }, [shelfShirt], measured, false],
  ['a shelf shirt', readyShirt, [shelfShirt], measured, 'L'],
  ['a shelf shirt beside a made one', readyShirt, [shelfShirt, madeShirt], measured, measured],
  ['chinos', { productType: 'Chinos' }, [madeShirt, chinos], '32', '32'],
  [
    'chinos whose size is only proposed',
    { productType: 'Chinos' },
    [profile('chinos', 'CUSTOM_DESIGN', 32, true), chinos],
    false,
    false,
  ],
  ['a half-sewn jacket', halfSewnJacket, [profile('jackets', 'SEMI_STITCHED', 40)], '40', '40'],
  ['a half-sewn jacket, hemmed ones known', halfSewnJacket, [profile('jackets', 'HEMMING', 40)], '40', false],
  ['a profile without a size', { productType: 'Chinos' }, [{ categoryName: 'chinos' }], false, false],
])('%s', (_, product, profiles, byType, byMake) => {
  const tell = (saved: ReturnType<typeof findSavedByMake>) => saved !== undefined && (saved.size ?? measured);
  expect(tell(findSavedByType(read(...profiles), product))).toBe(byType);
  expect(tell(findSavedByMake(read(...profiles), product))).toBe(byMake);
});

it('the size of a garment made in one way is not that of another', () => {
  const profiles = read(chinos, shelfShirt, proposedShirt);
  expect(savedSizeOf(findProfile(profiles, 'Shirt', 'READY_TO_WEAR'))).toBe('L');
  // The profile is found here, but its size is only proposed.
  expect(savedSizeOf(findProfile(profiles, 'Shirt', 'CUSTOM_DESIGN'))).toBeUndefined();
  expect(findProfile(profiles, 'Chinos', 'HEMMING')).toBeUndefined();
});

it('a guest’s profiles count while there are no others, and broken ones do no harm', () => {
  // The two broken entries drop out, so one size is left.
  const answer = { fitProfiles: [], guestProfiles: [null, 'shirt', madeShirt] };
  expect(readProfiles(answer).map(savedSizeOf)).toEqual(['M']);
  expect(readProfiles({ fitProfiles: 'none' })).toEqual([]);
});
