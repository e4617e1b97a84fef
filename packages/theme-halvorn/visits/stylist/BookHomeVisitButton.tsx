import { HvnButton } from '../../ui/HvnButton';

interface BookHomeVisitButtonProps {
  isInBag: boolean;
  onPress: () => void;
}

/** Leads to the sheet in which a visit is booked. The one in the bag is changed from there. */
export const BookHomeVisitButton = ({ isInBag, onPress }: BookHomeVisitButtonProps) => (
  <HvnButton title={isInBag ? 'ADDED TO THE CART' : 'BOOK HOME VISIT'} onPress={onPress} disabled={isInBag} />
);
