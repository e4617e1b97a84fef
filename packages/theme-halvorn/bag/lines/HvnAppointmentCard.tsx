import { HvnButton } from '../../ui/HvnButton';
import { attributeOf } from '../rules/lineAttributes';
import { CardFields, DetailsCard } from './DetailsCard';
import type { LineCardProps } from './GiftCardDetailsCard';

const fields = {
  Pincode: 'pincode',
  'Appointment Date': 'appointmentDate',
  'Appointment Time': 'appointmentSlot',
};

/** When and where the stylist comes. */
export const HvnAppointmentCard = ({ customAttributes, openProduct, ...card }: LineCardProps) => (
  <DetailsCard
    {...card}
    heading="Appointment Details"
    footer={<HvnButton title="EDIT APPOINTMENT DETAILS" onPress={openProduct} />}
  >
    {Object.entries(fields).map(([title, key]) => (
      <CardFields key={key} title={title} value={attributeOf(customAttributes, key) || 'NA'} />
    ))}
  </DetailsCard>
);
