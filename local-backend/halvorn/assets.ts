import { routes } from '../http';
import { bitmap } from '../pictures/bitmap';

/** Where a monogram goes on a shirt that is 90 wide and high. */
const places: Readonly<Record<string, readonly [x: number, y: number]>> = {
  leftcuff: [75, 59],
  collar: [45, 17],
  rib: [58, 57],
  pocket: [56, 38],
  chest: [56, 31],
};

const shirt = ([x, y]: readonly [
  number,
  number,
]) => `<svg xmlns="http://www.w3.org/2000/svg" width="270" height="270" viewBox="0 0 90 90">
<rect width="90" height="90" fill="#FAF7F1"/>
<g fill="#fff" stroke="#151515" stroke-width="1.5" stroke-linejoin="round">
<path d="M33 14 20 20 9 60l9 3 8-25v40h38V38l8 25 9-3-11-40-13-6-12 6z"/><path d="M33 14l12 6 12-6-4 12-8-6-8 6zM45 20v58" fill="none"/></g>
<circle cx="${x}" cy="${y}" r="5" fill="#B27D14"/></svg>`;

/** The pictures of the retailer's web pages. */
export const assets = routes({
  'GET /public/pwa-assets/images/monogram-placement/:file': ({ file = '' }) => {
    const place = places[file.replace(/\.png$/, '')];
    return place && bitmap(shirt(place));
  },
});
