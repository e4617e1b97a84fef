import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

// The theme's own icons, each with its usual size and colours. What a caller passes comes before those.

const outline = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Somebody without a picture. */
export const UserProfile = (props: SvgProps) => (
  <Svg width={86} height={86} viewBox="0 0 86 86" aria-hidden {...props}>
    <Circle cx={43} cy={43} r={43} fill="#E2E8F0" />
    <Circle cx={43} cy={33} r={13} fill="#40507F" />
    <Path d="M18 68c2-12 12-17 25-17s23 5 25 17a35.4 35.4 0 0 1-50 0z" fill="#40507F" />
  </Svg>
);

/** A parcel. */
export const OrderBox = (props: SvgProps) => (
  <Svg width={14} height={13} viewBox="0 0 14 13" fill="none" aria-hidden {...props}>
    <Path
      d="M2.5 6.3v4l4.5 1.7 4.5-1.7v-4M7 5.2V12M7 5.2 2.5 3.4 1 5.6l4.5 1.7L7 5.2l1.5 2.1L13 5.6l-1.5-2.2L7 5.2M2.5 3.4 7 1.5l4.5 1.9"
      stroke="#FFFFFF"
      {...outline}
    />
  </Svg>
);

export const EyeShow = (props: SvgProps) => (
  <Svg width={22} height={22} viewBox="0 0 22 22" fill="none" aria-hidden {...props}>
    <Path
      d="M2 11c2-4 5.2-6 9-6s7 2 9 6c-2 4-5.2 6-9 6s-7-2-9-6z"
      stroke="#6A707C"
      strokeWidth={1.5}
      {...outline}
    />
    <Circle cx={11} cy={11} r={2.75} stroke="#6A707C" strokeWidth={1.5} />
  </Svg>
);

export const EyeHide = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" aria-hidden {...props}>
    <Path
      d="M3 12c2-4 5.2-6 9-6s7 2 9 6c-2 4-5.2 6-9 6s-7-2-9-6zM4.5 19.5l15-15"
      stroke="#6A707C"
      strokeWidth={1.5}
      {...outline}
    />
    <Circle cx={12} cy={12} r={2.75} stroke="#6A707C" strokeWidth={1.5} />
  </Svg>
);

export const Apple = (props: SvgProps) => (
  <Svg width={26} height={26} viewBox="0 0 26 26" aria-hidden {...props}>
    <Path
      d="M19 13.7c0-2.1 1.1-3.7 2.9-4.7-1.1-1.6-2.8-2.4-4.8-2.5-1.9-.1-3 .9-4 .9s-2.3-.9-3.9-.9C5.7 6.6 3 9.3 3 13.8 3 18.4 6.2 24 9.1 24c1.4 0 2.2-.9 3.9-.9s2.4.9 3.9.9c2.3 0 4.4-3.3 5.3-5.9-2.2-.9-3.2-2.5-3.2-4.4zM13 5.9C12.8 3.2 14.9 1 17.4 1c.2 2.7-1.9 4.9-4.4 4.9z"
      fill="#000000"
    />
  </Svg>
);

export const Facebook = (props: SvgProps) => (
  <Svg width={26} height={26} viewBox="0 0 26 26" aria-hidden {...props}>
    <Path
      d="M14.4 25.9A13 13 0 1 0 10.6 25.8v-9.2H7.3v-3.7h3.3v-3c0-3 1.7-4.8 4.7-4.8 1 0 2 .2 2.8.3v3.2h-1.7c-1.6 0-2 1-2 2v2.3H18l-.6 3.7h-3z"
      fill="#4092FF"
    />
  </Svg>
);

export const Google = (props: SvgProps) => (
  <Svg width={26} height={26} viewBox="0 0 26 26" fill="none" strokeWidth={4.8} aria-hidden {...props}>
    <Path d="M4.69 17.8a9.6 9.6 0 0 1 0-9.6" stroke="#FBBB00" />
    <Path d="M13 13h9.6a9.6 9.6 0 0 1-3.43 7.35" stroke="#518EF8" />
    <Path d="M19.17 20.35A9.6 9.6 0 0 1 4.69 17.8" stroke="#28B446" />
    <Path d="M4.69 8.2a9.6 9.6 0 0 1 15.1-1.99" stroke="#F14336" />
  </Svg>
);

/** What was looked for before. */
export const Recent = (props: SvgProps) => (
  <Svg width={18} height={19} viewBox="0 0 18 19" fill="none" aria-hidden {...props}>
    <Path
      d="M1.5 3.5v4h4M1.9 7.5a7.5 7.5 0 1 1-.3 3.6M9 5.5v4l3 1.8"
      stroke="#898989"
      strokeWidth={1.5}
      {...outline}
    />
  </Svg>
);

/** What many look for. */
export const Trending = (props: SvgProps) => (
  <Svg width={23} height={23} viewBox="0 0 23 23" fill="none" aria-hidden {...props}>
    <Path d="m2 16.5 6.5-6.5 4.5 4.5L21 6.5M15.5 6.5H21V12" stroke="#898989" strokeWidth={1.5} {...outline} />
  </Svg>
);

/** A tick inside a rosette. */
export const SuccessCheck = (props: SvgProps) => (
  <Svg width={129} height={128} viewBox="0 0 129 128" fill="none" aria-hidden {...props}>
    <Path
      d="M110.7 83.1A22 22 0 0 1 83.6 110.2 22 22 0 0 1 45.4 110.2 22 22 0 0 1 18.3 83.1 22 22 0 0 1 18.3 44.9 22 22 0 0 1 45.4 17.8 22 22 0 0 1 83.6 17.8 22 22 0 0 1 110.7 44.9 22 22 0 0 1 110.7 83.1zM43 65l15 15 29-31"
      stroke="#000000"
      strokeWidth={6}
      {...outline}
    />
  </Svg>
);
