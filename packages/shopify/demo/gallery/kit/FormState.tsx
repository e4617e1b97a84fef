import { usePageState } from '@plovista/core/state/pageState';
import { PlovistaText } from '@plovista/uikit/text/PlovistaText';
import { View } from 'react-native';

/** What the page's form holds, as it is filled in. */
export function FormState() {
  const form = usePageState((state) => state._formData);
  return (
    <View style={{ padding: 16, backgroundColor: '#F3F4F6' }}>
      <PlovistaText category="bodySubText">{`The form: ${JSON.stringify(form ?? {}, null, 1)}`}</PlovistaText>
    </View>
  );
}
