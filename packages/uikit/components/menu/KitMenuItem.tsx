import { ActionBar, type ActionBarProps } from '../rows/ActionBar';

/** A row that leads on, right below the one before. */
export const KitMenuItem = ({ attributes, ...props }: ActionBarProps) => (
  <ActionBar {...props} category="bodyParagraphRegular" attributes={{ noMargin: true, ...attributes }} />
);
