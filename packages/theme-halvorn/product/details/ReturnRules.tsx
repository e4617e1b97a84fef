/*
 * Lists the shop's rules on alterations and returns, one bulleted text for each, from the settings
 * or else from a built-in list.
 */
import { isRecord } from '@plovista/platform/isRecord';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

/** For a shop that has set none of its own. */
const usual = [
  'Alterations, exchanges and refunds are free for 30 days from delivery, in a store or at home. We pick the garment up within those 30 days at no charge.',
  'After 30 days an alteration has a flat fee, which depends on its type. The terms and conditions list them.',
  'Ready-to-wear garments can be returned or exchanged only with their hangtag intact.',
  'Ready-to-wear garments are not altered. Only their length can be, and only in our stores.',
  'Refunds are processed within 7 days of the garment reaching us.',
  'Customers outside India can’t have garments altered, exchanged or refunded.',
];

/**
 * The shop's own rules replace the usual ones as a whole; the two are never mixed. One usable
 * label is enough: [{ exchangesLabel: 'No returns' }, {}] gives just 'No returns'.
 */
function readRules(): string[] {
  const { alternations_and_exchanges: own } = settings;
  // A setting that is not a list counts as an empty one. An empty array from flatMap drops the
  // entry, so rules without a label leave no bare bullet.
  const labels = (Array.isArray(own) ? own : []).flatMap((rule) =>
    isRecord(rule) && rule.exchangesLabel ? String(rule.exchangesLabel) : [],
  );
  return labels.length > 0 ? labels : usual;
}

/** What the shop alters, exchanges and takes back. */
export const ReturnRules = () =>
  readRules().map((rule) => (
    <HvnText key={rule} color="lightText" style={{ lineHeight: HvnStyleTokens.getFontSize(21) }}>
      {`• ${rule}`}
    </HvnText>
  ));
