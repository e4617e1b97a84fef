import { type RouteTable, routes, type Service } from '../http';
import { shop as demoShop } from '../shopify/service';
import type { Shop } from '../shopify/shop';
import { appointmentRoutes } from './appointments';
import { cartRoutes } from './carts';
import { deliveryRoutes } from './delivery';
import { membershipRoutes } from './memberships';
import { orderRoutes } from './orders';
import { createSizing } from './sizing';
import { visitRoutes } from './visits';
import { weaveRoutes } from './weaves';

/** The retailer's own backend: what it knows of its customers' sizes, bags, orders and memberships. */
export function createHalvorn(shop: Shop): Service {
  const table: RouteTable = {
    ...createSizing(),
    ...cartRoutes(shop),
    ...orderRoutes(shop),
    ...deliveryRoutes(shop),
    ...visitRoutes,
    ...appointmentRoutes(shop),
    ...weaveRoutes,
    ...membershipRoutes(shop),
  };
  return routes(table);
}

export const halvorn = createHalvorn(demoShop);
