import { useUser } from '@plovista/core/services/user';
import { HttpError } from '@plovista/platform/http';
import { useQuery } from '@tanstack/react-query';
import { readAppointments } from './appointmentRecord';
import { getCustomerAppointments } from './getCustomerAppointments';

/** The backend refuses a call now and then whose credentials are right. */
const isRefused = (error: Error): boolean => error instanceof HttpError && error.response?.status === 403;

/** The visits of whoever is logged in. A refused call is repeated a few times, as long as somebody waits for it. */
export function useCustomerAppointments() {
  const { user } = useUser();
  return useQuery({
    queryKey: ['home-visit', 'appointments', user?.id],
    queryFn: async () => readAppointments((await getCustomerAppointments()).data),
    retry: (repeats, error) => repeats < 3 && isRefused(error),
    retryDelay: 1000,
  });
}
