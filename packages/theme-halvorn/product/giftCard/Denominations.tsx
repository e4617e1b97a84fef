import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { useProductOptions } from '@plovista/shopify/hooks/options/useProductOptions';
import { DropDown } from '@plovista/ui/inputs/DropDown';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { readLineOptions } from '../../bag/rules/editedLine';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { fieldStyle } from '../../ui/fieldStyle';

const { color, font, spacing } = HvnStyleTokens;

const optionName = 'Denominations';

interface Chosen {
  selectedOptions?: { name: string; value: string }[];
}

interface DenominationAttributes {
  /** The line of the bag that is being changed; older bags call what was bought `variant`. */
  cartProduct?: { merchandise?: Chosen; variant?: Chosen };
}

type HostProps = BlockViewProps<DenominationAttributes>;

interface DenominationsProps {
  props: HostProps;
  /** It stands at the foot of the screen. */
  opensUp?: boolean;
}

/** What a gift card can be worth. The choice is the page's variant. */
export function Denominations({ props: host, opensUp = false }: DenominationsProps) {
  const { attributes, blockData, pageDispatch } = host;
  const translate = useTranslate();
  const pageState = usePageStateApi();
  const { variationOptions, selectedOptions, setOption, variants } = useProductOptions({
    blockData,
    pageDispatch,
  });

  const chooseOfLine = useEffectEvent(() => {
    const { merchandise, variant } = attributes.cartProduct ?? {};
    const [chosen] = [merchandise, variant].flatMap((bought) => readLineOptions(bought?.selectedOptions));
    if (chosen) setOption(chosen.name, chosen.value);
  });
  useEffect(() => chooseOfLine(), []);

  const chosen = selectedOptions?.[optionName];
  const worth = variants?.edges.find(({ node }) =>
    node.selectedOptions?.some(({ name, value }) => name === optionName && value === chosen),
  );
  useEffect(() => {
    // Other products have no worth to choose, and keep the variant that the page has found.
    if (chosen) pageState.getState().setPageStateVar('variant', worth);
  }, [pageState, chosen, worth]);

  return (
    <View style={styles.options}>
      {variationOptions.map(({ key, name, options }) => (
        <DropDown
          key={key}
          options={options}
          value={selectedOptions?.[key]}
          onChange={({ value }) => setOption(key, value)}
          name={name}
          iconColors={[color.grey, color.demiDark]}
          height={44}
          style={styles.box}
          textStyle={styles.text}
          placeholderStyle={styles.text}
          listProps={{
            search: false,
            inverted: false,
            placeholder: translate('Select item'),
            dropdownPosition: opensUp ? 'top' : 'auto',
          }}
        />
      ))}
    </View>
  );
}

/** The same as a block of its own. */
export const ProductVariation = (props: HostProps & { props?: HostProps }) => (
  <Denominations props={props.props ?? props} />
);

const styles = StyleSheet.create({
  options: { gap: spacing.small },
  box: fieldStyle,
  text: { fontFamily: font.family.regular, fontSize: font.size.base, color: color.primaryBlack },
});
