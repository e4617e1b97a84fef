import { useTranslate } from '@plovista/app/theme/translations';
import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { markFromOutside } from '@plovista/core/template/outside';
import { HtmlView } from '@plovista/ui/base/html/HtmlView';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { webPage } from '../../retailer/webPage';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';

const { color, font, spacing } = HvnStyleTokens;

interface ShippingMessageProps {
  /** HTML of the retailer's order module. */
  htmlContent: string;
  trackingUrl?: string;
  onAction?: OnAction;
}

/** The parcel's number stands in the box of a web page, which would break the line. */
const fitMessage = (html: string): string =>
  html
    .replace('<a ', '<a style="font-size: 13px" ')
    .replace('</span>', ' </span>')
    .replace(/ ?<div\b[^<>]*\bawb-wrapp\b[^<>]*>/, ' ');

/** The parcel's number is the first link that is nothing but a number. */
const awbNumberIn = (html: string): string => />(\d+)<\/a>/.exec(html)?.[1] ?? '';

const policy = 'alterations-exchanges-refunds';

/** Where a garment is, with the ways to follow its parcel and to read what to do when it does not fit. */
export function ShippingMessageView({ htmlContent, trackingUrl, onAction }: ShippingMessageProps) {
  const translate = useTranslate();
  const awbNumber = awbNumberIn(htmlContent);
  const openLink = (link: string) => {
    if (link.includes('/pages/terms-conditions') || link.includes(`/pages/${policy}`)) {
      const title = 'Alterations, Exchange & Refunds Policy';
      void onAction?.({ action: 'OPEN_WEBVIEW', title, url: webPage(policy) });
    } else if (trackingUrl) {
      // A parcel service's page has no business with the app's actions.
      const title = `AWB no. ${awbNumber}`;
      void onAction?.(markFromOutside({ action: 'OPEN_WEBVIEW', title, url: trackingUrl }));
    }
  };
  return (
    <View style={styles.line}>
      <View style={styles.message}>
        <HtmlView
          html={`<section style="color: #231F20; font-size: ${font.size.small}px">${fitMessage(htmlContent)}</section>`}
          faces={{ regular: font.family.regular, bold: font.family.bold }}
          onLinkPress={openLink}
        />
      </View>
      {awbNumber !== '' && (
        <GuardedTouchable
          onPress={() => void onAction?.({ action: 'COPY_TO_CLIPBOARD', text: awbNumber })}
          hitSlop={hitArea(18)}
          aria-label={`${translate('Copy')} ${awbNumber}`}
        >
          <Icon name="copy" size={18} color={color.demiDark} />
        </GuardedTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: spacing.small },
  message: { flexShrink: 1, opacity: 0.7 },
});
