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

/** A colour that cloth comes in: the cloth, the second yarn in it, and its seams. */
export interface Tone {
  cloth: string;
  yarn: string;
  seam: string;
}

export const tones = {
  white: { cloth: '#F8F5EE', yarn: '#DCD5C6', seam: '#A29A89' },
  ivory: { cloth: '#EBE1CD', yarn: '#D2C4A7', seam: '#94866B' },
  sky: { cloth: '#B8C7D6', yarn: '#F3F1EB', seam: '#5D7187' },
  sand: { cloth: '#C9B48F', yarn: '#E2D3B6', seam: '#7B6745' },
  sage: { cloth: '#8F9A84', yarn: '#B7BFAD', seam: '#4E5845' },
  clay: { cloth: '#A8694C', yarn: '#C9947C', seam: '#5F3222' },
  slate: { cloth: '#66718A', yarn: '#98A1B5', seam: '#343C50' },
  ink: { cloth: '#242B3F', yarn: '#56617F', seam: '#0E121D' },
} satisfies Record<string, Tone>;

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

export type ToneName = keyof typeof tones;
export type GroundName = keyof typeof grounds;
