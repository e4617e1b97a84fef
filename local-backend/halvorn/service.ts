import { type RouteTable, routes } from '../http';

/** The retailer's own backend: what it knows of its customers' sizes, bags, orders and memberships. */
const table: RouteTable = {};

export const halvorn = routes(table);
