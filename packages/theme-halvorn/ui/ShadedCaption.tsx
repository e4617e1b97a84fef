import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { FootShade } from './FootShade';
import { HvnText } from './HvnText';

const { spacing } = HvnStyleTokens;

interface ShadedCaptionProps {
  title?: string;
  /** A few words that ask to go on. */
  buttonText?: string;
}

/** What a picture leads to, written on its foot. */
export const ShadedCaption = ({ title, buttonText }: ShadedCaptionProps) => (
  <FootShade style={styles.foot}>
    <HvnText face="semiBold" size="md" color="white" style={styles.centred}>
      {title}
    </HvnText>
    {buttonText ? (
      <HvnText size="small" color="white" style={styles.centred}>
        {buttonText}
      </HvnText>
    ) : null}
  </FootShade>
);

const styles = StyleSheet.create({
  foot: { height: 100, justifyContent: 'flex-end', gap: spacing.nano, padding: spacing.md },
  centred: { textAlign: 'center' },
});
