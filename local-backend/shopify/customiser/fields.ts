/*
 * Builds the form controls of the customiser as markup: radio groups for the parts of a garment,
 * the monogram with its initials, and number inputs for body measures. The first two share one
 * fieldset, whose data-part the page's script sends back as the attribute name. Markup and script
 * therefore have to agree on data-part, data-initials and the class measure.
 */
import { html, type Markup } from '../checkout/html';
import type { Choice } from './lineDesign';

const part = (name: string, choices: Markup[], more?: Markup) =>
  html`<fieldset data-part="${name}"><legend>${name}</legend><div class="choices">${choices}</div>${more}</fieldset>`;

/**
 * A value such as 'collar.png?imageTitle=Spread%20Collar' gives 'Spread Collar'. Without that
 * parameter the whole value is the name, which covers choices kept in words.
 */
const nameOf = ({ values: [value = ''] }: Choice) =>
  new URLSearchParams(value.split('?')[1]).get('imageTitle') ?? value;

/** One part of the design. What the garment has already comes first, also where it is no longer offered. */
export function choices(name: string, offered: readonly string[], picture: string, own?: Choice): Markup {
  const chosen = own ? nameOf(own) : offered[0];
  // With A and B offered and C owned, the list becomes C, A, B and C is checked. An owned choice
  // that is still offered keeps its usual place.
  const options = own && !offered.includes(nameOf(own)) ? [nameOf(own), ...offered] : offered;
  return part(
    name,
    options.map(
      (option) =>
        html`<label><input type="radio" name="${name}" value="${picture}?imageTitle=${encodeURIComponent(option)}"${option === chosen && html` checked`}><span>${option}</span></label>`,
    ),
  );
}

const places = ['Pocket', 'Collar', 'Chest'];

/** Letters on a shirt, and where they go. */
export function monogram(own?: Choice): Markup {
  const [place, initials = ''] = own?.values ?? [];
  // Ignores case on both sides. Without a saved place the right side is undefined, which equals no
  // name, so None ends up checked.
  const isAt = (one: string) => one.toLowerCase() === place?.toLowerCase();
  const none = html`<label><input type="radio" name="Monogram" value=""${!places.some(isAt) && html` checked`}><span>None</span></label>`;
  const options = places.map(
    (one) =>
      html`<label><input type="radio" name="Monogram" value="${one}" data-initials${isAt(one) && html` checked`}><span>${one}</span></label>`,
  );
  const field = html`<div class="field initials"><input name="initials" value="${initials}" maxlength="4" placeholder="Initials" aria-label="Initials"></div>`;
  return part('Monogram', [none, ...options], field);
}

interface Measure {
  name: string;
  unit: string;
  min: number;
  max: number;
}

const measures: Measure[] = [
  { name: 'Height', unit: 'cm', min: 130, max: 220 },
  { name: 'Weight', unit: 'kg', min: 35, max: 200 },
  { name: 'Age', unit: 'years', min: 14, max: 110 },
];

export const measureFields = measures.map(
  ({ name, unit, min, max }) =>
    html`<label class="measure">${name}<span class="field"><input type="number" inputmode="numeric" name="${name}" aria-label="${name}, ${unit}" data-unit="${unit}" min="${min}" max="${max}" required><i>${unit}</i></span><small>Between ${min} and ${max}</small></label>`,
);
