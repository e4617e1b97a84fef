import { G, Path, Rect, Svg, type SvgProps } from 'react-native-svg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';

const { color } = HvnStyleTokens;

const paper = '#E9E2D6';
const cloth = '#DDD3C3';
const thread = '#BFB29C';

/** A jacket on its hanger and a suitcase, pale enough to be written on. */
export const TravellingWardrobe = ({ width, style }: { width: number; style: SvgProps['style'] }) => (
  <Svg width={width} height={width * 1.25} viewBox="0 0 240 300" fill="none" style={style} aria-hidden>
    <Path d="M30 300V120a90 90 0 0 1 180 0v180Z" fill={paper} />
    <G stroke={thread} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M30 62h180M120 62v-2a7 7 0 1 1 7 7c-4 0-7 3-7 7v8" />
      <Path
        d="M120 82 78 104c-9 5-13 12-14 22l-7 84 18 3 7-62v84h76v-84l7 62 18-3-7-84c-1-10-5-17-14-22Z"
        fill={cloth}
      />
      <Path d="M104 90l16 66 16-66M120 156v79M104 90l-10 20 12 6-6 8 20 32M136 90l10 20-12 6 6 8-20 32" />
      <Path d="M90 192h18M132 192h18M138 130h10" />
      <Rect x={128} y={242} width={84} height={54} rx={6} fill={cloth} />
      <Path d="M156 242v-8c0-3 2-5 5-5h18c3 0 5 2 5 5v8M146 242v54M194 242v54" />
    </G>
  </Svg>
);

/** Leads from the step above to the one beside it, which stands on the right unless it is mirrored. */
export const StepArrow = ({ isMirrored }: { isMirrored: boolean }) => (
  <Svg
    width={40}
    height={72}
    viewBox="0 0 40 72"
    fill="none"
    aria-hidden
    style={isMirrored && { transform: [{ scaleX: -1 }] }}
  >
    <Path
      d="M10 4c-4 26 0 46 24 52M25 48l10 8-12 6"
      stroke={color.textSemiLight}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

export const QuotationMark = () => (
  <Svg width={36} height={28} viewBox="0 0 36 28" aria-hidden>
    <Path
      d="M0 28V16C0 7 5 1 14 0l1 4C10 6 8 9 8 13h7v15ZM20 28V16C20 7 25 1 34 0l1 4c-5 2-7 5-7 9h7v15Z"
      fill={color.lightYellow}
    />
  </Svg>
);
