import { AboutUSContactButton } from '../stories/AboutUSContactButton';

interface ContactButtonProps {
  text?: string;
  onPress: () => void;
}

/** One of several ways to the retailer, which stand close together. */
export const ContactButton = ({ text = '', onPress }: ContactButtonProps) => (
  <AboutUSContactButton
    text={text}
    onPress={onPress}
    containerStyle={{ marginTop: 0, marginHorizontal: 0 }}
  />
);
