/*
 * Lists the suggested places and hands the pressed one, with the typed text, to selectLocation.
 * Without places it shows the notice, or nothing if there is none. Taps are handled while the
 * keyboard is up, so the first one picks a place instead of only closing the keyboard. Rows are
 * keyed by place_id, which therefore has to differ between suggestions.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import { FlatList, StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import type { SearchPanelProps } from './searchPanel';

const { color, spacing } = HvnStyleTokens;

/**
 * Names only what the list reads, so a panel can spread all of its props into it.
 */
type PlaceListProps = Pick<SearchPanelProps, 'locationResult' | 'selectLocation' | 'searchTxt' | 'notice'>;

/** What the typed text may mean, to pick from. */
export const PlaceList = ({ locationResult, selectLocation, searchTxt, notice }: PlaceListProps) => (
  <FlatList
    data={locationResult}
    keyExtractor={({ place }) => place.place_id}
    keyboardShouldPersistTaps="handled"
    ListEmptyComponent={
      notice ? (
        <HvnText color="lightText" accessibilityLiveRegion="polite" style={styles.notice}>
          {notice}
        </HvnText>
      ) : null
    }
    renderItem={({ item }) => (
      <Touchable onPress={() => selectLocation(item, searchTxt)} style={styles.place}>
        <Icon name="map-pin" size={18} color={color.lightText} />
        <HvnText style={styles.description}>{item.description}</HvnText>
      </Touchable>
    )}
  />
);

/**
 * A row grows beyond 52 when a long description wraps.
 */
const styles = StyleSheet.create({
  notice: { padding: spacing.md },
  place: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.base,
    marginHorizontal: spacing.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color.border1,
  },
  description: { flex: 1 },
});
