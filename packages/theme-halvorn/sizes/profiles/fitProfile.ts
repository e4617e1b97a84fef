import { isRecord } from '@plovista/platform/isRecord';

/** What the sizing service knows of a customer's size in one kind of garment. */
export interface FitProfile {
  /** The garment's product type in lower case. */
  categoryName: string;
  /** "READY_TO_WEAR", "SEMI_STITCHED", "HEMMING" or "CUSTOM_DESIGN". */
  designType: string;
  /** "CUSTOM" for one's own measures, else "STANDARD". */
  type: string;
  /** In seconds since 1970. */
  updatedOn: number;
  updatedBy: string;
  sizora: { stdSize: { value: string; isRecommended: boolean } };
}

/** A product, as far as it decides which profile is its own. */
export interface SizedProduct {
  productType?: string;
  tags?: string[];
}

export const readyToWearTag = 'Product Type-ready-to-wear';

const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

function readProfile(value: unknown): FitProfile[] {
  if (!isRecord(value)) return [];
  const stdSize = isRecord(value.sizora) && isRecord(value.sizora.stdSize) ? value.sizora.stdSize : {};
  return [
    {
      categoryName: text(value.categoryName),
      designType: text(value.designType),
      type: text(value.type),
      updatedOn: Number(value.updatedOn) || 0,
      updatedBy: text(value.updatedBy),
      sizora: { stdSize: { value: text(stdSize.value), isRecommended: stdSize.isRecommended === true } },
    },
  ];
}

const readList = (value: unknown): FitProfile[] => (Array.isArray(value) ? value.flatMap(readProfile) : []);

/** The profiles of an answer: those of a registered customer or, when there are none, those of a guest. */
export function readProfiles(response: unknown): FitProfile[] {
  if (!isRecord(response)) return [];
  const own = readList(response.fitProfiles);
  return own.length > 0 ? own : readList(response.guestProfiles);
}

/** The size that a customer has chosen, as screens write it. One that the service only proposes does not count. */
export function savedSizeOf(profile: FitProfile | undefined): string | undefined {
  const { value, isRecommended } = profile?.sizora.stdSize ?? {};
  return value && !isRecommended ? value.toUpperCase() : undefined;
}
