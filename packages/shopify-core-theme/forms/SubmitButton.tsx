import { Button } from '@plovista/ui/buttons/Button';

interface SubmitButtonProps {
  title: string;
  isLoading?: boolean;
  onPress: () => unknown;
}

/** What sends a form. */
export const SubmitButton = ({ onPress, ...props }: SubmitButtonProps) => (
  <Button
    {...props}
    size="md"
    color="#1E232C"
    activityIndicatorColor="#FFFFFF"
    onPress={() => void onPress()}
  />
);
