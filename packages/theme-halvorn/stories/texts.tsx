import { Text } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText, type HvnTextProps } from '../ui/HvnText';
import { mutedInk } from './muted';

/** A statement in large type. Parts of it can be `Muted`. */
export const Headline = (props: HvnTextProps) => (
  <HvnText face="medium" size={24} accessibilityRole="header" {...props} />
);

/** The words of a headline that step back. */
export const Muted = ({ children }: { children: string }) => (
  <Text style={{ color: mutedInk }}>{children}</Text>
);

export const Paragraph = (props: HvnTextProps) => <HvnText color="lightText" {...props} />;

/** The number and the name of a chapter. */
export const ChapterTitle = (props: HvnTextProps) => (
  <HvnText
    color={mutedInk}
    accessibilityRole="header"
    {...props}
    style={[{ fontSize: HvnStyleTokens.font.size.mini * 2 }, props.style]}
  />
);
