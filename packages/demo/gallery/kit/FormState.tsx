import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { View } from 'react-native';

interface FormStateAttributes {
  /** The entry of the page's state that shows, unless its form does. */
  name?: string;
  label?: string;
}

/** What the page's form holds, as it is filled in, or what else the page has of the shopper. */
export function FormState({
  attributes: { name = '_formData', label = 'The form' },
}: Pick<BlockViewProps<FormStateAttributes>, 'attributes'>) {
  const value = usePageState((state) => state[name]);
  return (
    <View style={{ padding: 16, backgroundColor: '#F3F4F6' }}>
      <PlovistaText category="bodySubText">{`${label}: ${JSON.stringify(value ?? {}, null, 1)}`}</PlovistaText>
    </View>
  );
}
