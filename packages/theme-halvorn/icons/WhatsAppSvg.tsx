import { Path, Svg } from 'react-native-svg';

/** A receiver in a speech bubble. */
export const WhatsAppSvg = () => (
  <Svg width={22} height={22} viewBox="0 0 22 22" aria-hidden>
    <Path
      fill="none"
      stroke="#1FAF54"
      strokeWidth={1.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M2.500 19.500L3.700 15.200A8.600 8.600 0 1 1 6.900 18.300Z"
    />
    <Path
      fill="#1FAF54"
      d="M7.700 6.700C8.300 6.200 8.900 6.400 9.200 7.100L9.700 8.300C9.900 8.800 9.500 9.200 9.100 9.700C9.800 11.100 10.800 12.100 12.300 12.800C12.800 12.300 13.200 11.900 13.700 12.200L14.900 12.800C15.600 13.200 15.600 13.800 15.200 14.400C14.500 15.400 13.200 15.600 11.900 15C9.500 14 7.700 12.100 6.900 9.800C6.500 8.600 6.800 7.400 7.700 6.700Z"
    />
  </Svg>
);
