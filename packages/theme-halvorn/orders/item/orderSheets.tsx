/*
 * Shows what was noted with an ordered garment or gift card on a card of details. Each sheet hands
 * the props it does not use itself on to the card; the customisation and appointment sheets add
 * their own heading and rows, while the gift card sheet leaves all of that to
 * `GiftCardDetailsCard`.
 */
import { CardFields, DetailsCard, type DetailsCardProps } from '../../bag/lines/DetailsCard';
import { GiftCardDetailsCard } from '../../bag/lines/GiftCardDetailsCard';
import { attributeOf } from '../../bag/rules/lineAttributes';
import { CustomisationList } from '../../customiser/CustomisationList';

type OrderSheetProps = Omit<DetailsCardProps, 'heading' | 'children' | 'footer'>;

interface AttributeSheetProps extends OrderSheetProps {
  customAttributes: readonly { key: string; value?: string | null }[];
}

/** How an ordered garment was designed. */
export const OrderCustomisationSummary = ({
  attributes,
  ...card
}: OrderSheetProps & { attributes: readonly unknown[] }) => (
  <DetailsCard {...card} heading="Customisations">
    <CustomisationList entries={attributes} />
  </DetailsCard>
);

/** To whom an ordered gift card goes. */
export const OrderGiftCardSheet = (props: AttributeSheetProps) => <GiftCardDetailsCard {...props} />;

/**
 * Titles of the rows, each with the key of the attribute it shows. The rows come in the order
 * written here.
 */
const visit = {
  'Appointment Date': 'appointmentDate',
  'Appointment Slot': 'appointmentSlot',
  Pincode: 'pincode',
};

/** When and where the stylist comes, or came. */
export const OrderAppointmentSheet = ({ customAttributes, ...card }: AttributeSheetProps) => (
  <DetailsCard {...card} heading="Appointment Details">
    {Object.entries(visit).map(([title, key]) => {
      const value = attributeOf(customAttributes, key);
      // An attribute that is missing or empty leaves out its row, title and all.
      return value ? <CardFields key={key} title={title} value={value} /> : null;
    })}
  </DetailsCard>
);
