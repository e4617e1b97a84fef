import { Button } from '@plovista/ui/buttons/Button';
import { StyleSheet } from 'react-native';
import { colors } from './look';
import type { PlanChoice } from './usePlanChoice';

/** Puts the chosen plan into the bag. */
export const AddPlanButton = ({ choice, isDimmed }: { choice: PlanChoice; isDimmed?: boolean }) => (
  <Button
    title="ADD TO CART"
    onPress={choice.add}
    isLoading={choice.isAdding}
    size="lg"
    color={colors.ink}
    buttonStyle={[styles.button, isDimmed && styles.dimmed]}
  />
);

const styles = StyleSheet.create({ button: { borderRadius: 0 }, dimmed: { opacity: 0.5 } });
