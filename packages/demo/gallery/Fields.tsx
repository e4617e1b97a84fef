import { Button } from '@plovista/ui/buttons/Button';
import { DropSelect } from '@plovista/ui/inputs/DropSelect';
import { Input } from '@plovista/ui/inputs/Input';
import { PopupLogin } from '@plovista/ui/login/PopupLogin';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useState } from 'react';
import { View } from 'react-native';

const countries = ['India', 'Singapore', 'United Arab Emirates', 'United Kingdom', 'United States'].map(
  (label) => ({ label, value: label.slice(0, 2) }),
);

/** Fields, a list to choose from, and what opens over a page. */
export function Fields() {
  const [name, setName] = useState('Ada');
  const [country, setCountry] = useState<unknown>();
  const [sheet, setSheet] = useState<'center' | 'bottom'>();
  const close = () => setSheet(undefined);
  return (
    <View style={{ padding: 16, gap: 4, backgroundColor: '#FFFFFF' }}>
      <Input label="First Name" placeholder="Enter First Name" value={name} onChange={setName} />
      <Input label="Password" secureTextEntry defaultValue="kettle" helperText="Eight characters or more" />
      <Input label="Email" defaultValue="ada@" error="Enter a valid e-mail address" />
      <DropSelect
        attributes={{
          label: 'Country',
          leftIconName: 'map-pin',
          selectList: countries,
          value: country,
          onChange: ({ value }) => setCountry(value),
        }}
      />
      <Button title="Open a dialog" isOutline color="#1B1B1B" onPress={() => setSheet('center')} />
      <Button title="Open a sheet" onPress={() => setSheet('bottom')} />
      <PopupLogin />
      <AppModal
        isVisible={Boolean(sheet)}
        placement={sheet}
        onClose={close}
        label="Example"
        swipeToClose={sheet === 'bottom'}
      >
        <View style={{ padding: 24, gap: 16, backgroundColor: '#FFFFFF' }}>
          <ThemeText size="lg">Shall we keep your measurements?</ThemeText>
          <Button title="Keep them" onPress={close} />
        </View>
      </AppModal>
    </View>
  );
}
