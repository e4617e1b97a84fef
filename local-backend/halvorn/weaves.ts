import type { RouteTable } from '../http';
import { isFromApp } from './isFromApp';

/** What there is to say of a weave, by the code that the app sends. */
const descriptions: Readonly<Record<string, string>> = {
  PO: 'One thread over, one under, packed closely: smooth, crisp and light.',
  OX: 'Two fine threads cross one that is heavier, which makes a soft cloth with small, even squares.',
  TW: 'Each thread passes over two and under one, a step further in every row. The fine diagonals drape well and hide creases.',
  HE: 'A twill that turns back on itself every few threads, like the bones of a fish.',
  LI: 'Spun from flax and woven plain. It takes heat and damp away, and softens with every wash.',
  PL: 'One thread over, one under: the oldest weave there is, and the one that breathes best.',
  DE: 'A dense twill of dyed warp and white weft, which fades where it is worn.',
  CO: 'Pile that is cut into cords, soft to the hand and warm.',
};

export const weaveRoutes: RouteTable = {
  'GET /api/v1/weave': (_, call) => {
    if (!isFromApp(call)) return { status: 401 };
    const code = call.query.get('code') ?? '';
    const description = descriptions[code];
    return description ? { body: { weave: { code, description } } } : { status: 404, body: { weave: null } };
  },
};
