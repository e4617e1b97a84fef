import type { BlockViewProps } from '@plovista/app/types';
import type { ComponentType, ReactNode } from 'react';
import { listOf, type ThemeSetting } from '../settings';
import { StoryPageList, type StorySectionProps } from './StoryPageList';

/** What draws an entry is given the entry, and what every section of a story page is given. */
export type EntrySectionProps<Entry> = StorySectionProps & { item: Entry };

/** A page that shows the entries of a list in the settings, one below the other. */
export function entriesPage<Entry extends object>(
  setting: ThemeSetting,
  Header: () => ReactNode,
  EntryView: ComponentType<EntrySectionProps<Entry>>,
) {
  const Section = (place: StorySectionProps) => {
    const item = listOf<Entry>(setting)?.[place.index];
    return item && <EntryView {...place} item={item} />;
  };
  return (page: BlockViewProps) => {
    const entries = listOf<Entry>(setting) ?? [];
    const sections = Object.fromEntries(entries.map((_, index) => [index, Section]));
    return <StoryPageList page={page} Header={Header} sections={sections} />;
  };
}
