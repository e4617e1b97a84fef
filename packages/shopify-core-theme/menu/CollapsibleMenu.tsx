/*
 * Lays out the top level of the menu as rows that unfold where they stand. The items go through
 * `readTopLevel`, those hidden for the present shopper are left out, and an entry chosen in a row
 * comes back through `open`, which reports it and then runs it.
 */
import type { OnAction } from '@plovista/app/types';
import { type DrawerMenuNode, readTopLevel } from '@plovista/ui/menu/menuNodes';
import { reportCollection } from '@plovista/ui/menu/reportCollection';
import { useShopper } from '../account/useShopper';
import { CollapsibleMenuRow } from './CollapsibleMenuRow';
import { MenuPlaceholder } from './MenuPlaceholder';
import type { DrawerMenuProps } from './menuProps';
import { openEntry } from './openEntry';

const open = (node: DrawerMenuNode, onAction: OnAction | undefined) => {
  reportCollection(node);
  openEntry(node, onAction);
};

/** Shows the entries below another one under it. */
export function CollapsibleMenu({ attributes, clientId, onAction }: DrawerMenuProps) {
  const { isLoggedin } = useShopper();
  const { items } = attributes;
  if (!items) return <MenuPlaceholder />;

  // `hideFor` names the group that does not see an entry: 'user' hides it from those logged in.
  // Hidden entries still count in `index`, so the other rows keep their keys, and with them their
  // expanded state, when the shopper logs in or out.
  const shopper = isLoggedin ? 'user' : 'guest';
  return readTopLevel(items).map((node, index) =>
    node.hideFor === shopper ? null : (
      <CollapsibleMenuRow
        key={index}
        node={node}
        onOpen={(entry) => open(entry, onAction)}
        titleTestId={clientId && `${clientId}-title`}
      />
    ),
  );
}
