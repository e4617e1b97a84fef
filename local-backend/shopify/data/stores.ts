/**
 * Holds the contact details and map position of each shop in one record for other modules to
 * import. Every entry is filed under a short lower-case key, and the interface makes all five
 * fields compulsory, so a new shop that lacks one does not compile. It is plain data: nothing is
 * computed or checked when the module loads.
 */
interface Store {
  city: string;
  name: string;
  address: string;
  /**
   * Kept as text, since a number would lose the plus sign and the spaces between the groups.
   */
  phone: string;
  /**
   * Latitude comes first, as in `[19.0596, 72.8295]` for `bandra`. Both parts are plain numbers,
   * so the compiler does not notice a swapped pair.
   */
  position: [latitude: number, longitude: number];
}

/**
 * Keys with a hyphen, such as `kala-ghoda`, need their quotes. The key type is plain `string`, so
 * the compiler accepts a misspelt key, and the lookup then gives undefined at run time.
 */
export const stores: Record<string, Store> = {
  bandra: {
    city: 'Mumbai',
    name: 'Halvorn Bandra',
    address: '14 Waterfield Road, Bandra West, Mumbai 400050',
    phone: '+91 00000 00011',
    position: [19.0596, 72.8295],
  },
  'kala-ghoda': {
    city: 'Mumbai',
    name: 'Halvorn Kala Ghoda',
    address: '3 Rope Walk Lane, Kala Ghoda, Mumbai 400001',
    phone: '+91 00000 00012',
    position: [18.9289, 72.8326],
  },
  indiranagar: {
    city: 'Bengaluru',
    name: 'Halvorn Indiranagar',
    address: '120, 12th Main Road, Indiranagar, Bengaluru 560038',
    phone: '+91 00000 00013',
    position: [12.9719, 77.6412],
  },
  'khan-market': {
    city: 'Delhi',
    name: 'Halvorn Khan Market',
    address: '41 Middle Lane, Khan Market, New Delhi 110003',
    phone: '+91 00000 00014',
    position: [28.6003, 77.2269],
  },
  nungambakkam: {
    city: 'Chennai',
    name: 'Halvorn Nungambakkam',
    address: '8 Khader Nawaz Khan Road, Nungambakkam, Chennai 600034',
    phone: '+91 00000 00015',
    position: [13.0604, 80.2496],
  },
  'koregaon-park': {
    city: 'Pune',
    name: 'Halvorn Koregaon Park',
    address: '22 Lane 7, Koregaon Park, Pune 411001',
    phone: '+91 00000 00016',
    position: [18.5362, 73.8939],
  },
  'park-street': {
    city: 'Kolkata',
    name: 'Halvorn Park Street',
    address: '27 Middleton Row, Park Street, Kolkata 700016',
    phone: '+91 00000 00017',
    position: [22.5535, 88.3525],
  },
  navrangpura: {
    city: 'Ahmedabad',
    name: 'Halvorn Navrangpura',
    address: '5 Swastik Lane, Navrangpura, Ahmedabad 380009',
    phone: '+91 00000 00018',
    position: [23.0369, 72.5611],
  },
  'c-scheme': {
    city: 'Jaipur',
    name: 'Halvorn C-Scheme',
    address: '63 Ashok Marg, C-Scheme, Jaipur 302001',
    phone: '+91 00000 00019',
    position: [26.9107, 75.8012],
  },
  hazratganj: {
    city: 'Lucknow',
    name: 'Halvorn Hazratganj',
    address: '11 Shahnajaf Road, Hazratganj, Lucknow 226001',
    phone: '+91 00000 00020',
    position: [26.8503, 80.9462],
  },
  'sector-17': {
    city: 'Chandigarh',
    name: 'Halvorn Sector 17',
    address: '38 Bridge Market, Sector 17, Chandigarh 160017',
    phone: '+91 00000 00021',
    position: [30.7398, 76.7827],
  },
  'fort-kochi': {
    city: 'Kochi',
    name: 'Halvorn Fort Kochi',
    address: '9 Rose Street, Fort Kochi, Kochi 682001',
    phone: '+91 00000 00022',
    position: [9.9656, 76.2421],
  },
};
