/** What a customer can choose when a garment is sewn, the usual choice first. */
const shirt = {
  Collar: ['Button-Down', 'Spread', 'Mandarin'],
  Cuff: ['Single Button', 'French'],
  Placket: ['Regular', 'Concealed'],
  Pocket: ['One Pocket', 'No Pocket'],
};
const trousers = {
  Pleats: ['One Pleat', 'Flat Front'],
  Hem: ['Plain Hem', 'Turn-Up'],
  Waistband: ['Belt Loops', 'Side Adjusters'],
};
const jacket = {
  Lapel: ['Notch', 'Peak'],
  Vents: ['Side Vents', 'Centre Vent'],
  Lining: ['Half Lined', 'Fully Lined'],
};

/**
 * The keys are the `type` words of garments.ts. A type without an entry here, such as Ties, looks
 * up as undefined. Three kinds of trousers share one object, and Jackets and Suits another, so an
 * edit there reaches all of them.
 */
export const designs: Record<string, Record<string, readonly string[]>> = {
  Shirt: shirt,
  Chinos: trousers,
  'Dress Pants': trousers,
  'Neapolitan Dress Pants': trousers,
  Jackets: jacket,
  Suits: jacket,
  Bundi: { Length: ['Classic', 'Long'], Lining: ['Fully Lined', 'Half Lined'] },
};
