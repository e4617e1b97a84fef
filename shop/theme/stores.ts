/*
 * Lists the cities with a store and the banners about visiting one.
 */
import { image } from '../media';

/**
 * 'Mumbai' asks for 'store-mumbai'. It is handed straight to map, so a second parameter would
 * receive the index.
 */
const city = (title: string) => ({ title, image: image(`store-${title.toLowerCase()}`, 600, 600) });

export const cities = [
  'Mumbai',
  'Delhi',
  'Bengaluru',
  'Pune',
  'Chennai',
  'Kolkata',
  'Ahmedabad',
  'Jaipur',
  'Lucknow',
  'Chandigarh',
  'Kochi',
].map(city);

const banner = (picture: string, description: string) => ({
  store_image: image(picture, 1080, 1080),
  description,
});

export const storeBanners = [
  banner('store-front', 'Feel the fabric\nbefore you choose'),
  banner('store-fitting-room', 'Be measured\nin ten minutes'),
  banner('store-tailor', 'Alterations\nwhile you wait'),
];
