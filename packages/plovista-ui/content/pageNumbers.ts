import { toInteger } from '@plovista/core/appSettings/readers';
import type { DimensionValue } from 'react-native';

/** The whole number that a value begins with. Pages write numbers as texts too; what is none counts as 0. */
export const wholeNumber = (value: unknown): number => toInteger(value) || 0;

/** A width or a height: "100" is as many points, "50%" stays a share. */
export function dimension(value: number | string | undefined): DimensionValue | undefined {
  const points = Number(value);
  return Number.isNaN(points) ? (value as DimensionValue | undefined) : points;
}
