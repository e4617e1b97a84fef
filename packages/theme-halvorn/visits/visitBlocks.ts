import type { BlockTable } from '@plovista/core/types';
import { AppointmentList } from './appointments/AppointmentList';
import { OpenedAppointment } from './appointments/OpenedAppointment';
import { TravelingBookStylistModal } from './booking/TravelingBookStylistModal';
import { TravelingStylist } from './stylist/TravelingStylist';

/** The stylist who comes home. */
export const visitBlocks: BlockTable = {
  'halvorn/traveling-stylist': () => TravelingStylist,
  'halvorn/traveling-book-stylist-modal': () => TravelingBookStylistModal,
  'halvorn/appointment-list': () => AppointmentList,
  'halvorn/appointment-details': () => OpenedAppointment,
};
