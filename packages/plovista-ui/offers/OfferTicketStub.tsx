import Svg, { Path } from 'react-native-svg';

const paper = 'M.97 0h28.395v82H.97z';
/** The paper with three half-circles cut into its outer edge. */
const notched =
  'M29.365 0H.97v13.387a6.612 6.612 0 0 1 0 13.224v7.777a6.612 6.612 0 0 1 0 13.224v7.777a6.612 6.612 0 0 1 0 13.224V82h28.395V0Z';

interface OfferTicketStubProps {
  backgroundColor?: string;
  headColor?: string;
  /** The outer edge is on the right. */
  isMirrored?: boolean;
}

export const OfferTicketStub = ({
  backgroundColor = '#fff',
  headColor = '#000',
  isMirrored = false,
}: OfferTicketStubProps) => (
  <Svg width={30} height={82} fill="none" style={isMirrored && { transform: [{ scaleX: -1 }] }}>
    <Path d={paper} fill={backgroundColor} />
    <Path d={notched} fill={headColor} />
  </Svg>
);
