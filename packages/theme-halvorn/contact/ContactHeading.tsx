import { HvnText } from '../ui/HvnText';

interface ContactHeadingProps {
  maxWidth?: `${number}%`;
  children?: string;
}

/** What a section is about, if its page says so. */
export const ContactHeading = ({ maxWidth, children }: ContactHeadingProps) =>
  children ? (
    <HvnText face="medium" size={24} accessibilityRole="header" style={{ maxWidth }}>
      {children}
    </HvnText>
  ) : null;
