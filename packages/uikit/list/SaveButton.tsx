import { Button } from '@plovista/ui/base/button/Button';

interface SaveButtonProps {
  isSaved: boolean;
  onPress: () => void;
  /** What it says before and after. */
  texts: [add?: string, added?: string];
}

/** Keeps a product that is sold out for later, or lets go of it. */
export const SaveButton = ({ isSaved, onPress, texts: [add, added] }: SaveButtonProps) => (
  <Button small outline status={isSaved ? 'light' : 'grey'} onPress={onPress}>
    {isSaved ? added : add}
  </Button>
);
