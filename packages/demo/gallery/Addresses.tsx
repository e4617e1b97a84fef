import { AddressCard } from '@plovista/ui/address/AddressCard';
import ChooseAddress from '@plovista/ui/address/ChooseAddress';
import { EditAddress } from '@plovista/ui/address/EditAddress';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

const saved = [
  { id: 'home', name: 'Ada Rao', lines: ['12 Weaver Street', 'Bengaluru 560001, Karnataka', 'India'] },
  {
    id: 'office',
    name: 'Ada Venkatanarasimharajuvaripeta Rao',
    lines: [
      'The Old Silk Exchange, Tower Four, seventeenth floor, behind the flower market',
      'Mumbai 400001, Maharashtra',
      'India',
    ],
  },
];

/** The bar that says where an order goes, its sheet of addresses, and the fixed form. */
export function Addresses() {
  const [isOpen, setIsOpen] = useState(false);
  const [chosen, setChosen] = useState<string>();
  const [isSaving, setIsSaving] = useState(false);
  const address = saved.find(({ id }) => id === chosen);

  const choose = ({ id }: { id?: string }) => {
    setIsSaving(true);
    setTimeout(() => {
      setIsSaving(false);
      setChosen(id);
      setIsOpen(false);
    }, 600);
  };
  const close = () => setIsOpen(false);
  return (
    <View style={{ backgroundColor: '#FFFFFF' }}>
      <ChooseAddress
        title="Choose an address"
        currentAddress={address?.lines.join(' ')}
        isModalVisible={isOpen}
        setModalVisible={setIsOpen}
      >
        <ScrollView horizontal contentContainerStyle={{ padding: 16, paddingTop: 0 }}>
          {saved.map(({ id, name, lines }) => (
            <AddressCard
              key={id}
              id={id}
              addressType={id === 'home' ? 'Home' : 'Office'}
              name={name}
              formattedAddress={lines}
              isDefault={id === 'home'}
              addressSelectLoading={isSaving}
              onPress={choose}
              onEdit={close}
            />
          ))}
        </ScrollView>
      </ChooseAddress>
      <EditAddress />
    </View>
  );
}
