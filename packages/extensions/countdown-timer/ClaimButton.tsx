import { styles as kit } from '@plovista/ui/styles';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { useDealSettings } from './settings';

interface ClaimButtonProps {
  isClaimed: boolean;
  isClaiming: boolean;
  claim: () => void;
}

export function ClaimButton({ isClaimed, isClaiming, claim }: ClaimButtonProps) {
  const settings = useDealSettings();
  const [title, container, text] = isClaimed
    ? ['Claimed', [styles.claimed, settings.claimedButtonContainerStyle], settings.claimedButtonTextStyle]
    : ['Claim', settings.claimButtonContainerStyle, settings.claimButtonTextStyle];
  return (
    <AppTouchable
      accessibilityLabel={title}
      aria-busy={isClaiming}
      disabled={isClaimed || isClaiming}
      onPress={claim}
      style={({ pressed }) => [styles.button, container, pressed && styles.pressed]}
    >
      {isClaiming ? (
        <ActivityIndicator size={18} color="white" />
      ) : (
        <Text style={[styles.title, text]}>{title}</Text>
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 88,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 6,
    backgroundColor: '#1B1B1B',
  },
  claimed: { backgroundColor: '#2F7D4F' },
  pressed: { opacity: 0.8 },
  title: { fontFamily: kit.fontFamily.bold, fontSize: 14, color: '#FFFFFF' },
});
