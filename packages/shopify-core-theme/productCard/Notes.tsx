import type { StyleProp, TextStyle } from 'react-native';
import { StartText } from '../text/StartText';
import type { BrandColor } from './cardProps';

interface NotesProps {
  /** Those without a text are left out. */
  notes: [text: string | false | undefined, style?: StyleProp<TextStyle>][];
  brandColor?: BrandColor;
}

/** Small lines above the name of a product. */
export const Notes = ({ notes, brandColor }: NotesProps) =>
  notes.map(([text, style], index) =>
    text ? (
      <StartText key={index} size="10" color={brandColor?.secondary} style={style}>
        {text}
      </StartText>
    ) : null,
  );
