import { useTranslate } from '@plovista/app/theme/translations';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { showAlert } from '@plovista/platform/alert';
import { MessageView } from '@plovista/ui/base/message/MessageView';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { HvnText } from '../../ui/HvnText';
import { TitleBar } from '../../ui/TitleBar';
import { confirmTrialItems } from './confirmTrialItems';
import type { ProductStatusEntry } from './statusEntries';
import { TrialGarment } from './TrialGarment';
import type { OrderModule } from './useGarmentStatus';

const { color, spacing } = HvnStyleTokens;

interface ConfirmFitProps {
  isVisible: boolean;
  onClose: () => void;
  /** Those whose fit the shopper may confirm. */
  garments: ProductStatusEntry[];
  orderModule: OrderModule;
  orderName: string;
}

type ConfirmId = NonNullable<ProductStatusEntry['confirmId']>;

/** The sheet is gone by then. */
const messageDelay = 200;

/** The shopper ticks garments that fit, and confirms them. An equal one may still be on its way to him. */
export function ConfirmFitSheet({ isVisible, onClose, garments, orderModule, orderName }: ConfirmFitProps) {
  const translate = useTranslate();
  const [ticked, setTicked] = useState<readonly ConfirmId[]>([]);
  const [isSending, runAlone] = useSingleRun();

  const listed = garments.flatMap((garment) => {
    const { confirmId } = garment;
    return confirmId === undefined ? [] : [{ ...garment, confirmId }];
  });
  const chosen = listed.flatMap(({ confirmId }) => (ticked.includes(confirmId) ? confirmId : []));
  const count = chosen.length;

  const send = async () => {
    const { order_product_status_domain_url: url = '', order_product_status_token: token = '' } = orderModule;
    const isConfirmed = await confirmTrialItems(url, token, chosen, orderName).then(
      ({ data }) => data.success === true,
      (error) => {
        logError('The fit of garments could not be confirmed', error);
        return false;
      },
    );
    if (isConfirmed) setTicked([]);
    const title = isConfirmed ? 'Trial successfully confirmed' : 'Something went wrong, please try again';
    setTimeout(() => MessageView.success({ title }), messageDelay);
    onClose();
  };

  const ask = () =>
    showAlert(
      '',
      `Confirm Fit for ${count} ${count > 1 ? 'Products' : 'Product'} ?`,
      [
        { text: translate('Cancel'), style: 'cancel' },
        { text: translate('OK'), onPress: () => void runAlone(send) },
      ],
      { cancelable: true },
    );

  const toggle = (id: ConfirmId) =>
    setTicked(ticked.includes(id) ? ticked.filter((other) => other !== id) : [...ticked, id]);

  return (
    <AppModal isVisible={isVisible} onClose={onClose} label="Confirm Fit">
      <View style={styles.sheet}>
        <TitleBar title="Confirm Fit" onClose={onClose} />
        <HvnText color="lightText" style={styles.hint}>
          If you’re happy with the fit of your trial garments, just select them and confirm!
        </HvnText>
        <ScrollView style={styles.list}>
          {listed.map((garment) => (
            <TrialGarment
              key={garment.confirmId}
              line={garment.node}
              isTicked={ticked.includes(garment.confirmId)}
              onPress={() => toggle(garment.confirmId)}
            />
          ))}
        </ScrollView>
        <HvnButton
          title={`Confirm Fit (${count} of ${listed.length} Products)`}
          onPress={ask}
          disabled={count === 0 || isSending}
          loading={isSending}
        />
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    gap: spacing.base,
    padding: spacing.md,
    borderRadius: spacing.md,
    backgroundColor: color.white,
  },
  hint: { lineHeight: 20 },
  list: { flexGrow: 0, flexShrink: 1 },
});
