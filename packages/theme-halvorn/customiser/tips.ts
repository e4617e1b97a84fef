/** Read while a customiser page loads. */
export const shirtTips = [
  'A cutaway collar leaves room for a wider tie knot.',
  'A button-down collar keeps its roll without a tie.',
  'A band collar is at its best under an open jacket.',
  'A spread collar suits most faces and most knots.',
  'A pointed collar makes a round face look longer.',
  'A club collar takes the edge off a formal shirt.',
  'A wing collar is for black tie, and for little else.',
  'A camp collar lies flat and lets the neck breathe.',
  'Removable collar stays keep the points straight.',
  'A double cuff asks for links and a jacket.',
  'A rounded cuff wears longer at its corners.',
  'Two buttons on a cuff let it sit closer to the wrist.',
  'A single cuff is the one to roll up.',
  'A placket gives the front of a shirt a firm line.',
  'A plain front looks cleaner below a tie.',
  'A hidden placket keeps the buttons out of sight.',
];
/**
 * Each line here speaks of a leg or a rise, so this list is kept apart from the shirt tips. It
 * holds four texts against sixteen there, so a place in it has to be worked out from this list's
 * own length: place 4 is a text in `shirtTips` and undefined here.
 */
export const bottomsTips = [
  'A tapered leg shows more of the shoe.',
  'A straight leg hangs best with a slight break.',
  'A high rise makes the legs look longer.',
  'A mid rise sits well with and without a belt.',
];
