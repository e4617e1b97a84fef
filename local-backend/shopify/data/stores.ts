interface Store {
  city: string;
  name: string;
  address: string;
  phone: string;
  position: [latitude: number, longitude: number];
}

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
};
