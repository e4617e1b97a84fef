/** The shop's colours, in which everything is drawn. */
export const palette = {
  ink: '#1C2130',
  night: '#2A3145',
  slate: '#667085',
  mist: '#C9CED6',
  paper: '#F6F1E7',
  ivory: '#EDE5D6',
  sand: '#D8CAB2',
  clay: '#A8694C',
  brass: '#B58F57',
};

/** Papers for a garment to lie on. */
export const grounds = {
  paper: palette.paper,
  ivory: palette.ivory,
  sand: palette.sand,
  mist: palette.mist,
  sage: '#B4BAA8',
  clay: '#C59B85',
  slate: '#8C95A6',
  ink: palette.ink,
};

export type GroundName = keyof typeof grounds;
