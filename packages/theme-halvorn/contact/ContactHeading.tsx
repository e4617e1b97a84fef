import { HvnText } from '../ui/HvnText';

/** What a section is about, if its page says so. */
export const ContactHeading = ({ children }: { children?: string }) =>
  children ? (
    <HvnText face="medium" size={24} accessibilityRole="header" style={{ maxWidth: '80%' }}>
      {children}
    </HvnText>
  ) : null;
