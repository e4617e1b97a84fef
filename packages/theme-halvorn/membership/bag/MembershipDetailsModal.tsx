import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AddedToBagModal } from '../../bag/AddedToBagModal';
import { isDone } from '../../bag/useAddGarment';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { MembershipBenefits } from '../page/MembershipBenefits';
import { MembershipPrivileges } from '../page/MembershipPrivileges';
import { MembershipTermsAndConditions } from '../page/MembershipTermsAndConditions';
import { MembershipTheOutfit } from '../page/MembershipTheOutfit';
import { useMembershipProduct } from '../useMembershipProduct';

const { color, spacing } = HvnStyleTokens;

/** The sheet is gone by then. */
const closingTime = 500;

declare module '@plovista/core/state/pageState' {
  interface PageState {
    showMembershipDetailsModal?: boolean;
  }
}

/** The whole programme in a sheet over the bag. Who joins there gets back to the bag. */
export function MembershipDetailsModal(props: BlockViewProps) {
  const isOpen = usePageState((state) => state.showMembershipDetailsModal === true);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const product = useMembershipProduct();
  const [isDoneShown, setDoneShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const close = (result?: unknown) => {
    setPageStateVar('showMembershipDetailsModal', false);
    if (isDone(result)) timer.current = setTimeout(() => setDoneShown(true), closingTime);
  };
  return (
    <>
      <AppModal
        isVisible={isOpen}
        onClose={() => close()}
        placement="bottom"
        backgroundColor="transparent"
        gap={0}
        dim={0.8}
        label="Membership"
      >
        <Programme {...props} close={close} />
      </AppModal>
      <AddedToBagModal
        product={product}
        showModal={isDoneShown}
        hideModal={() => setDoneShown(false)}
        fromCart
      />
    </>
  );
}

function Programme({ close, ...props }: BlockViewProps & { close: (result?: unknown) => void }) {
  const { bottom } = useSafeAreaInsets();
  const inSheet = { ...props, fromCart: true, onModalClose: close };
  return (
    <>
      <CloseButton
        onPress={() => close()}
        size={16}
        color={color.white}
        style={styles.close}
        iconStyle={styles.ring}
      />
      {/* The modal keeps clear of the phone's lower edge, which the sheet should reach. */}
      <View style={[styles.sheet, { marginBottom: -bottom }]}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <MembershipTheOutfit {...inSheet} />
          <MembershipBenefits {...props} />
          <MembershipPrivileges {...props} />
          <MembershipTermsAndConditions {...inSheet} />
        </ScrollView>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginEnd: spacing.mini, marginVertical: spacing.nano },
  ring: {
    overflow: 'hidden',
    width: 32,
    height: 32,
    borderRadius: 16,
    lineHeight: 32,
    textAlign: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    marginHorizontal: 1,
    borderTopStartRadius: 10,
    borderTopEndRadius: 10,
    backgroundColor: color.white,
  },
});
