/*
 * Draws the top level of the menu as rows, with one further level that unfolds under an entry.
 * Each Entry keeps its own open state, so several can stand open together. Choices at both levels
 * go through the same `choose`.
 */
import { entriesOf } from '@plovista/core/template/toList';
import { MenuPlaceholder } from '@plovista/core-theme/menu/MenuPlaceholder';
import type { DrawerMenuProps } from '@plovista/core-theme/menu/menuProps';
import { animateNextLayout } from '@plovista/platform/layoutAnimation';
import { chooseEntry } from '@plovista/ui/menu/chooseEntry';
import { type DrawerMenuNode, isHeading, readTopLevel } from '@plovista/ui/menu/menuNodes';
import { useState } from 'react';
import { HvnMenuRow } from './HvnMenuRow';
import { tellCollection } from './tellCollection';

/** The drawer's menu, whose entries unfold what is below them. */
export function HvnCollapsibleDrawerMenu({ attributes, clientId, onAction }: DrawerMenuProps) {
  const { items } = attributes;
  if (!items) return <MenuPlaceholder />;
  const choose = (node: DrawerMenuNode) => {
    // This doesn't look at `node.nodes`, so a collection whose list is empty is told as well.
    tellCollection(node);
    chooseEntry(node, onAction);
  };
  return readTopLevel(items).map((node, index) => (
    <Entry key={index} node={node} onChoose={choose} titleTestId={clientId && `${clientId}-title`} />
  ));
}

interface EntryProps {
  node: DrawerMenuNode;
  onChoose: (node: DrawerMenuNode) => void;
  titleTestId?: string;
}

function Entry({ node, onChoose, titleTestId }: EntryProps) {
  const [isExpanded, setExpanded] = useState(false);
  // Nodes below a child aren't drawn; a press on such a child chooses it like an entry with
  // nothing below it.
  const children = entriesOf(node.nodes);
  // What stands below a heading is only there to be read.
  const pressOf = (entry: DrawerMenuNode) =>
    isHeading(node) || isHeading(entry) ? undefined : () => onChoose(entry);

  if (children.length === 0)
    return <HvnMenuRow node={node} onPress={pressOf(node)} titleTestId={titleTestId} />;
  const toggle = () => {
    // This has to come before the state change, because it prepares the animation for the layout
    // which that change brings about.
    animateNextLayout();
    setExpanded(!isExpanded);
  };
  return (
    <>
      <HvnMenuRow
        node={node}
        onPress={toggle}
        glyph={isExpanded ? 'chevron-up' : 'chevron-down'}
        isExpanded={isExpanded}
        titleTestId={titleTestId}
      />
      {isExpanded &&
        children.map((child, index) => (
          <HvnMenuRow key={index} node={child} onPress={pressOf(child)} isChild />
        ))}
    </>
  );
}
