import { useSteady } from '@plovista/core/state/useSteady';
import { entriesOf } from '@plovista/core/template/toList';
import { useState } from 'react';
import { type DrawerMenuNode, type MenuItems, readTopLevel } from './menuNodes';

interface Shown {
  /** The entries that were opened, the last of which is shown. */
  levels: DrawerMenuNode[];
  /** Another list each time, which starts at the top. */
  list: number;
  /** The menu that they are of. */
  from: MenuItems | null | undefined;
}

/** The level of a menu that is shown. Another menu starts at its first one. */
export function useMenuLevels(menu: MenuItems | null | undefined) {
  const items = useSteady(menu);
  const [{ levels, list, from }, setShown] = useState<Shown>({ levels: [], list: 0, from: items });
  const show = (opened: DrawerMenuNode[]) => setShown({ levels: opened, list: list + 1, from: items });
  if (items !== from) show([]);

  const level = levels.at(-1);
  return {
    /** Absent until the menu is there. */
    entries: items ? (level ? entriesOf(level.nodes) : readTopLevel(items)) : undefined,
    /** The entry that was opened last; none at the first level. */
    level,
    list,
    open: (node: DrawerMenuNode) => show([...levels, node]),
    back: () => show(levels.slice(0, -1)),
    reset: () => show([]),
  };
}
