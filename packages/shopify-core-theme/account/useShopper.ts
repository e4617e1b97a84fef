import { useUser } from '@plovista/shopify/hooks/login/useUser';

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Who is logged in, with an empty text for what is not known. */
export function useShopper() {
  const { user, isLoggedin } = useUser();
  const firstName = textOf(user?.firstName);
  const lastName = textOf(user?.lastName);
  return {
    isLoggedin,
    firstName,
    lastName,
    /** Empty where both names are missing. */
    name: firstName || lastName ? `${firstName} ${lastName}` : '',
    email: textOf(user?.email),
    phone: textOf(user?.phone),
  };
}

export type Shopper = ReturnType<typeof useShopper>;
