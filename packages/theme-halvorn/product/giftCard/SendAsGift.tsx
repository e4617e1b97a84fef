/*
 * Lets a shopper say whether a gift card is a present and for whom, with what message and on which
 * day. The answers live in the page state, where other blocks can read them; only the open
 * calendar is state of its own. On mounting, and when another line of the bag comes in, an effect
 * fills that state from the line or simply ticks the box. After that every field writes its change
 * through `write` and shows what the state then holds.
 */
import { useScrollToBlock } from '@plovista/app/page/listContexts';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { KeptRoom } from '@plovista/app/ui/KeptRoom';
import { useFresh } from '@plovista/core/hooks/drawing';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { Touchable } from '@plovista/platform/touchable';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { Calendar } from '@plovista/ui/inputs/Calendar';
import { AppModal } from '@plovista/ui/modal/AppModal';
import dayjs from 'dayjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { readLineAttributes } from '../../bag/rules/editedLine';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { fieldStyle } from '../../ui/fieldStyle';
import { HvnText } from '../../ui/HvnText';
import {
  type GiftForm,
  latestSending,
  longestMessage,
  readGiftForm,
  readGiftLine,
  sendingDays,
} from './giftForm';

const { color, font, spacing } = HvnStyleTokens;

interface SendAsGiftAttributes {
  /** The line of the bag that is being changed. */
  cartProduct?: { id?: string; attributes?: { key: string; value?: string | null }[] };
}

/**
 * Adds the form's fields to the type of the page state, so that selectors and `write` are checked
 * by the compiler. They are partial because a page starts without them.
 */
declare module '@plovista/core/state/pageState' {
  interface PageState extends Partial<GiftForm> {
    /** The line of the bag with the gift card that is being changed. */
    cartLineItemId?: string;
  }
}

/**
 * Leaves cartLineItemId out on purpose of its use in `toggle`: clearing the form does not forget
 * which line is being changed.
 */
const emptyForm = { recipientEmail: '', recipientName: '', recipientMessage: '', recipientDate: '' };

/** To whom a gift card goes, and when. */
export function SendAsGift({ attributes }: BlockViewProps<SendAsGiftAttributes>) {
  const pageState = usePageStateApi();
  const { scrollToClientId } = useScrollToBlock();
  const [isCalendarOpen, setCalendarOpen] = useState(false);
  // Until the effect below has run the value may be undefined, which counts as not ticked.
  const isGift = usePageState((state) => state.isGiftEnable === true);
  const email = usePageState((state) => readGiftForm(state).recipientEmail);
  const name = usePageState((state) => readGiftForm(state).recipientName);
  const message = usePageState((state) => readGiftForm(state).recipientMessage);
  const date = usePageState((state) => readGiftForm(state).recipientDate);
  const days = useFresh(sendingDays);

  // Merges the values into the page state and leaves its other fields alone. `void` keeps the
  // callback from returning the object that Object.assign hands back.
  const write = (values: Partial<GiftForm> & { cartLineItemId?: string }) =>
    pageState.getState().setState((draft) => void Object.assign(draft, values));

  const { cartProduct } = attributes;
  const lineId = cartProduct?.id;
  // As an effect event it reads the latest attributes without depending on them. A new cartProduct
  // object with the same id therefore does not overwrite what the shopper has typed.
  const start = useEffectEvent(() => {
    // Without a line the box starts ticked and nothing else is written, so fields already in the
    // page state stay.
    if (!cartProduct || !lineId) write({ isGiftEnable: true });
    else
      write({
        ...readGiftLine({ attributes: readLineAttributes(cartProduct.attributes) }),
        cartLineItemId: lineId,
      });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another line brings another recipient
  useEffect(() => start(), [lineId]);

  // Spaces at both ends do not count, though the state keeps them: '  Hi  ' counts as 2. `length`
  // counts UTF-16 units, so many emoji count as 2 or more.
  const written = message.trim().length;
  // A message of exactly the longest length still passes. Beyond it the counter changes colour,
  // and the text is neither cut nor blocked here.
  const isTooLong = written > longestMessage;

  // Both ways start from an empty form, so unticking leaves no recipient behind and ticking again
  // does not bring the old one back.
  const toggle = () => {
    write({ ...emptyForm, isGiftEnable: !isGift });
    // The modal is drawn outside the part that depends on isGift, so unticking alone would not
    // close it.
    setCalendarOpen(false);
  };
  // Called as a function and not used as a component. A component defined in here would be a new
  // type at every drawing, and React would mount the input afresh and lose the focus while typing.
  // The given props come after the defaults and can replace them, while the style is merged last.
  const field = (props: TextInputProps) => (
    <TextInput
      placeholderTextColor={color.textSemiLight}
      aria-label={props.placeholder}
      onFocus={() => scrollToClientId('send-as-gift', { viewPosition: 0 })}
      {...props}
      style={[styles.field, props.style]}
    />
  );

  return (
    <View style={styles.form}>
      <Touchable onPress={toggle} accessibilityRole="checkbox" aria-checked={isGift} style={styles.tick}>
        <Icon name={isGift ? 'check-square' : 'square'} size={20} color={color.primaryBlack} />
        <HvnText>{'  I want to send this as gift'}</HvnText>
      </Touchable>
      <KeptRoom>
        {isGift && (
          <View style={styles.fields}>
            {field({
              placeholder: 'Recipient email',
              value: email,
              keyboardType: 'email-address',
              autoCapitalize: 'none',
              autoCorrect: false,
              // Trimmed at each change, so a space that a keyboard adds after a completed address
              // never reaches the state.
              onChangeText: (text) => write({ recipientEmail: text.trim() }),
            })}
            {field({
              placeholder: 'Recipient name (optional)',
              value: name,
              // Kept as typed. Trimming here would swallow the space after a first name before the
              // next word could begin.
              onChangeText: (text) => write({ recipientName: text }),
            })}
            {field({
              placeholder: 'Message (optional)',
              value: message,
              multiline: true,
              style: styles.message,
              onChangeText: (text) => write({ recipientMessage: text }),
            })}
            <HvnText size="small" color={isTooLong ? 'darkOrange' : 'textLight'}>
              {`${written} of ${longestMessage} characters`}
            </HvnText>
            <Touchable onPress={() => setCalendarOpen(!isCalendarOpen)} style={[styles.field, styles.date]}>
              <HvnText color={date ? 'primaryBlack' : 'textSemiLight'}>
                {date ? dayjs(date).format('DD-MM-YYYY') : 'Choose Send Date'}
              </HvnText>
              <Icon name="calendar" size={18} color={color.primaryBlack} />
            </Touchable>
            <HvnText
              size="small"
              color="textLight"
            >{`Gift cards are sent within ${latestSending} days`}</HvnText>
          </View>
        )}
      </KeptRoom>
      <AppModal
        isVisible={isCalendarOpen}
        onClose={() => setCalendarOpen(false)}
        placement="center"
        label="Choose Send Date"
      >
        <View style={styles.calendar}>
          <CloseButton onPress={() => setCalendarOpen(false)} style={styles.close} />
          <Calendar
            chosen={date}
            {...days}
            onChoose={(recipientDate) => {
              setCalendarOpen(false);
              // The date is stored as the calendar gives it, and only the button formats it: the
              // 25th of December 2025 reads 25-12-2025.
              write({ recipientDate });
            }}
          />
        </View>
      </AppModal>
    </View>
  );
}

/**
 * `field` spreads the shared look first, so the values after it win. Its Math.max keeps typed text
 * at 16 or larger even if the base size of the tokens is smaller.
 */
const styles = StyleSheet.create({
  form: { gap: spacing.base, padding: spacing.md },
  fields: { gap: spacing.base },
  tick: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  field: {
    ...fieldStyle,
    minHeight: 48,
    color: color.primaryBlack,
    fontFamily: font.family.regular,
    fontSize: Math.max(16, font.size.base),
  },
  message: { height: 96, paddingTop: spacing.base, textAlignVertical: 'top' },
  date: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  calendar: { padding: spacing.small, borderRadius: 16, backgroundColor: color.white },
  close: { alignSelf: 'flex-end' },
});
