/*
 * Tells whether a product is in stock, followed by an optional phrase in brackets. The two are
 * independent: hiding the status leaves the phrase in place.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { ProductDataStyles } from './productDataAttributes';

interface StockStatusProps {
  testId: string;
  isInStock: boolean;
  /** Where everything can be ordered ahead, nobody needs to know. */
  isHidden: boolean;
  phrase?: string;
  /** Counts before every other colour. */
  brandColor?: string;
  styles: ProductDataStyles;
}

export function StockStatus({ testId, isInStock, isHidden, phrase, brandColor, styles }: StockStatusProps) {
  // Text and colours are picked together so that they always match. The first colour that is set
  // wins: without `brandColor` or an own colour, "Out of Stock" gets '#DC2626'.
  const { text, standard, own } = isInStock
    ? { text: 'In-Stock', standard: '#059669', own: styles.in_stock?.color }
    : { text: 'Out of Stock', standard: '#DC2626', own: styles.out_of_stock?.color };
  return (
    <>
      {!isHidden && (
        <ThemeText testId={testId} size="sm" color={brandColor ?? own ?? standard}>
          {text}
        </ThemeText>
      )}
      {phrase ? (
        <ThemeText testId="stock-phrase" size="sm" color="#DC2626">
          {`(${phrase})`}
        </ThemeText>
      ) : null}
    </>
  );
}
