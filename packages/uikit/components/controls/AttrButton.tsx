import { ActionButton, type ActionButtonProps } from '@plovista/ui/forms/ActionButton';

interface AttrButtonProps extends ActionButtonProps {
  attributes: ActionButtonProps['attributes'] & { testId?: string };
}

/** A button that spins for its own action only, whatever else of the page is under way. */
export const AttrButton = ({ attributes: { testId, ...attributes }, ...props }: AttrButtonProps) => (
  <ActionButton
    {...props}
    clientId={testId ?? props.clientId}
    attributes={{ ...attributes, loadingRequired: false }}
  />
);
