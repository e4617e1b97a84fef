import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { View } from 'react-native';
import { BlockCard } from '../cards/BlockCard';

export interface Address {
  first_name?: string;
  last_name?: string;
  company?: string;
  email?: string;
  phone?: string;
  address_1?: string;
  address_2?: string;
  city?: string;
  state?: string;
  country?: string;
  postcode?: string;
}

/** An address, line by line. */
export function AddressCard({ title, address = {} }: { title: string; address?: Address }) {
  const { spacing } = usePvThemeState();
  const { first_name = '', last_name = '', state = '', country = '', postcode = '' } = address;
  const { company, email, phone, address_1, address_2, city } = address;
  return (
    <BlockCard attributes={{ title }}>
      <View style={{ paddingHorizontal: spacing.base, paddingBottom: spacing.base }}>
        <PlovistaText category="bodyParagraphBold" status="demiDark">
          {`${first_name} ${last_name}`}
        </PlovistaText>
        {[company, email, phone, address_1, address_2, city, `${state}, ${country}-${postcode}`].map(
          (line, index) =>
            line ? (
              <PlovistaText key={index} category="bodyParagraphRegular" status="demiDark">
                {line}
              </PlovistaText>
            ) : null,
        )}
      </View>
    </BlockCard>
  );
}
