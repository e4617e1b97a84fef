import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnButton } from '../../ui/HvnButton';
import { HvnText } from '../../ui/HvnText';
import { GradientDivider } from './menuIcons';

const { color, spacing } = HvnStyleTokens;

interface PickerSheetProps {
  title: string;
  icon: ReactNode;
  isVisible: boolean;
  onClose: () => void;
  /** What the entries are called. */
  names: string[];
  /** The one whose box is filled. */
  checked: number;
  /** Entries in a frame of their own. */
  isOutlined?: boolean;
  onPick: (index: number) => void;
  /** On the button that takes the choice over. */
  applyTitle: string;
  canApply: boolean;
  onApply: () => void;
}

/** Offers some names, of which the shopper takes one over. */
export function PickerSheet({ title, icon, names, checked, isOutlined = false, ...props }: PickerSheetProps) {
  return (
    <AppModal
      isVisible={props.isVisible}
      onClose={props.onClose}
      placement="bottom"
      label={title}
      cornerRadius={spacing.md}
      backgroundColor={color.primaryBlack}
    >
      <View style={styles.head}>
        {icon}
        <HvnText role="heading" face="medium" size="md" color="white" style={styles.title}>
          {title}
        </HvnText>
        <CloseButton size={20} color={color.white} onPress={props.onClose} />
      </View>
      <View style={styles.line} />
      <FlatList
        data={names}
        extraData={checked}
        keyExtractor={(_, index) => String(index)}
        bounces={false}
        ItemSeparatorComponent={GradientDivider}
        style={styles.list}
        renderItem={({ item, index }) => (
          <Touchable
            role="radio"
            aria-checked={index === checked}
            onPress={() => props.onPick(index)}
            style={styles.entry}
          >
            <View style={[styles.box, index === checked && styles.checked]}>
              {index === checked && <Icon name="check" size={12} color={color.primaryBlack} />}
            </View>
            <View style={isOutlined ? styles.pill : styles.name}>
              <HvnText color="white" numberOfLines={1}>
                {item}
              </HvnText>
            </View>
          </Touchable>
        )}
      />
      <HvnButton
        title={props.applyTitle}
        onPress={props.onApply}
        disabled={!props.canApply}
        mainContainer={styles.apply}
        container={styles.button}
        textStyle={styles.buttonText}
      />
    </AppModal>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingStart: spacing.md,
    height: 56,
  },
  title: { flex: 1 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: color.textLight },
  list: { flexGrow: 0, flexShrink: 1, paddingHorizontal: spacing.md },
  entry: { flexDirection: 'row', alignItems: 'center', gap: spacing.base, minHeight: 56 },
  box: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.white,
    borderRadius: 2,
  },
  checked: { backgroundColor: color.white },
  name: { flex: 1 },
  pill: {
    flexShrink: 1,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.mini,
    borderWidth: 1,
    borderColor: color.textLight,
    borderRadius: spacing.md,
  },
  apply: { padding: spacing.md },
  button: { backgroundColor: color.white },
  buttonText: { color: color.primaryBlack },
});
