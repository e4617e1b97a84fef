/*
 * Works out which ways of delivery a cart can have and which one counts as chosen. Both answers
 * are computed from the cart at each call, so a change of its lines or its cost shows in the next
 * one.
 */
import { type Paise, rupees } from '../money';
import { type Cart, goodsIn } from './cart';
import { costOf } from './cost';

export interface DeliveryOption {
  handle: string;
  title: string;
  description: string;
  price: Paise;
}

const standard = {
  handle: 'standard',
  title: 'Standard',
  description: 'Within a week of leaving our workshop',
  price: 0,
};
const express = {
  handle: 'express',
  title: 'Express',
  description: 'Two days within India',
  price: rupees(250),
};

export const needsDelivery = (cart: Pick<Cart, 'lines'>) =>
  goodsIn(cart).some(({ variant }) => variant.requiresShipping);

export function deliveryOptions(cart: Cart): DeliveryOption[] {
  if (!needsDelivery(cart)) return [];
  return [standard, costOf(cart).freeDelivery ? { ...express, price: 0 } : express];
}

export function chosenDelivery(cart: Cart): DeliveryOption | undefined {
  // A choice that is unset or not on offer falls back to the first option, standard; a cart with
  // nothing to ship gives undefined.
  const options = deliveryOptions(cart);
  return options.find(({ handle }) => handle === cart.delivery) ?? options[0];
}
