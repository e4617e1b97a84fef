import { usePageState } from '@plovista/core/state/pageState';

type Attributes = Record<string, string>;

/** What the shopper picks on a product's page to go with its line, such as a monogram. Each change keeps the others. */
export function useCartLineItemAttributes() {
  const lineItemAttributes = usePageState((state) => state._lineItemAttributes) as Attributes | undefined;
  const change = usePageState((state) => state.setState);
  return {
    lineItemAttributes: lineItemAttributes ?? {},
    setAttributes: (attributes: Attributes): void =>
      change((draft) => {
        draft._lineItemAttributes = { ...(draft._lineItemAttributes as Attributes), ...attributes };
      }),
  };
}

/** One of these attributes, with its setter. */
export function useLineItemAttributes(key: string): [value: string, setValue: (value: string) => void] {
  const { lineItemAttributes, setAttributes } = useCartLineItemAttributes();
  return [lineItemAttributes[key] ?? '', (value) => setAttributes({ [key]: value })];
}
