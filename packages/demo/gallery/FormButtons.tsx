import { Icon } from '@plovista/app/ui/Icon';
import { UiKitButton } from '@plovista/ui/forms/UiKitButton';
import { View } from 'react-native';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

const statuses = ['primary', 'success', 'danger', 'warning', 'dark', 'light', 'white'];

const Heart = ({ size }: { size: number }) => <Icon name="heart" size={size} color="#FFFFFF" />;

/** The forms' button in each of its looks. */
export function FormButtons() {
  return (
    <View style={{ padding: 16, gap: 16, backgroundColor: '#FFFFFF' }}>
      <View style={row}>
        {statuses.map((status) => (
          <UiKitButton key={status} status={status} small>
            {status}
          </UiKitButton>
        ))}
      </View>
      <View style={row}>
        {statuses.map((status) => (
          <UiKitButton key={status} status={status} small outline>
            {status}
          </UiKitButton>
        ))}
      </View>
      <View style={row}>
        <UiKitButton>Usual</UiKitButton>
        <UiKitButton baseSize>Lower</UiKitButton>
        <UiKitButton link status="dark">
          A link
        </UiKitButton>
      </View>
      <View style={row}>
        <UiKitButton disabled>Disabled</UiKitButton>
        <UiKitButton loading>Loading</UiKitButton>
        <UiKitButton accessoryLeft={Heart}>Keep</UiKitButton>
      </View>
      <UiKitButton block status="dark">
        Find the nearest of our thirty-one stores and have this jacket laid out for you there
      </UiKitButton>
    </View>
  );
}
