import { StyleSheet } from 'react-native';
import type { Media } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FilmWithSound } from '../FilmWithSound';

export interface CommunityEntry {
  video?: Media;
}

interface CommunityVideoItemProps {
  item: CommunityEntry;
  index: number;
  /** The place of the film that the shopper has before him. */
  listIndex?: number;
  /** Whether all films rest. */
  pause: boolean;
}

/** What one customer has to say. */
export const CommunityVideoItem = ({ item, index, listIndex, pause }: CommunityVideoItemProps) => (
  <FilmWithSound video={item.video} isCurrent={!pause && index === listIndex} style={styles.film} />
);

const side = HvnStyleTokens.dimensions.fullWidth / 1.25;

const styles = StyleSheet.create({ film: { width: side, height: side } });
