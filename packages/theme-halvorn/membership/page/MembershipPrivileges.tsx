/*
 * Draws a headed list of accordion items from the entries named by a product's "accordions"
 * metafield. usePrivileges settles which product's value counts and has a query load its entries;
 * the component then draws them for members and others alike, with a different background. While
 * the membership state is unknown, or as long as there are no entries, nothing is drawn, so a slow
 * or failed load leaves no empty heading.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import type { Metafield } from '../../product/metafields';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { Fade } from '../look';
import { useMembership } from '../useMembership';
import { useMembershipProduct } from '../useMembershipProduct';
import { loadPrivileges, type PrivilegeEntry } from './loadPrivileges';
import { MembershipAccordionItem } from './MembershipAccordionItem';

const { color, spacing } = HvnStyleTokens;

async function load(accordions: string): Promise<PrivilegeEntry[]> {
  try {
    return await loadPrivileges(accordions);
  } catch (error) {
    // Logged and thrown again, because the query must see the rejection to count the load as
    // failed.
    logError('Get accordion error', error);
    throw error;
  }
}

/** The privileges of the page's product, until those of the membership are known. */
function usePrivileges(blockData: unknown): PrivilegeEntry[] {
  const node = readProduct(blockData)?.node as { accordions?: Metafield } | undefined;
  const membership = useMembershipProduct();
  const own = membership?.metafields.find((field) => field?.key === 'accordions')?.value;
  // The membership's own value goes first. With || an empty value is passed over just like a
  // missing one, so the product in blockData is asked next.
  const accordions = own || node?.accordions?.value || '';
  // The value is part of the key: when the membership product arrives with other ids than the
  // page's product had, they get a cache entry of their own.
  const { data } = useQuery({
    queryKey: ['membershipPrivileges', accordions],
    queryFn: () => load(accordions),
    enabled: accordions !== '',
  });
  return data ?? [];
}

/** What members get besides, each privilege to be unfolded. */
export function MembershipPrivileges({ blockData }: Pick<BlockViewProps, 'blockData'>) {
  const privileges = usePrivileges(blockData);
  const { isMembership, isUnknown } = useMembership();
  if (isUnknown || privileges.length === 0) return null;
  return (
    <View style={[styles.block, isMembership && styles.member]}>
      {!isMembership && <Fade from={color.lightYellow} to={color.white} />}
      <HvnText role="heading" face="medium" size="xl" style={styles.title}>
        Membership Privileges
      </HvnText>
      {privileges.map(({ id, title, content }) => (
        <MembershipAccordionItem key={id} title={title ?? ''} description={content ?? ''} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 56, paddingHorizontal: spacing.md },
  member: { backgroundColor: '#F9F9F9' },
  title: { marginBottom: spacing.base },
});
