/*
 * Turns a customer into what the analytics and the app's user services receive about logins,
 * registrations and identity. The analytics calls share one small set of details, and the whole
 * customer travels beside it as context.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { setPlovistaUser } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import type { UnknownRecord } from '@plovista/core/types';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import { shopifyIdHelper } from '../../data/format/shopifyId';

/**
 * The id here is the short form, which the login test expects to be the last part of the full id.
 */
const detailsOf = ({ id, email, displayName, phone }: Customer) => ({
  email,
  name: displayName,
  id: shopifyIdHelper(id, true),
  phone,
});

/**
 * The context is spread last, so a `customer` key in it would replace the one given here.
 */
export function trackLogin(customer: Customer, method = 'password', context: UnknownRecord = {}): void {
  analytics.track('user_login', { ...detailsOf(customer), method }, { customer, ...context });
}

export function trackRegistration(customer: Customer, context: UnknownRecord = {}): void {
  analytics.track('user_register', detailsOf(customer), { customer, ...context });
}

/**
 * The person is identified by the full id, while the traits carry the short one.
 */
export function identifyCustomer(customer: Customer, traits: UnknownRecord = {}): void {
  analytics.identify(customer.id, { ...detailsOf(customer), ...traits }, { customer });
}

/** Tells the services that know the app's user. One that fails keeps nobody from logging in. */
export function announceUser({ id, email, ...params }: Customer): void {
  try {
    setPlovistaUser({ id, email, params });
  } catch (error) {
    logError('A service did not take the user', error);
  }
}
