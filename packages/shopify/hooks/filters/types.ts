import type { SelectedValue } from '../../data/fields/filters';

/** A value that a product list can be narrowed to, as the API lists it. Plug-ins say how it is drawn. */
export interface FilterValue extends SelectedValue {
  id: string;
  label?: string;
  /** How many products it leaves. */
  count?: number;
  /** Marks a value that would leave no product. */
  empty?: boolean;
  /** "IMAGE" or "COLOR_CODE" stands for the label. */
  displayType?: string;
  image?: string;
  color_code?: string;
}

export interface FilterGroup {
  id: string;
  label?: string;
  /** "LIST", "PRICE_RANGE", or what a plug-in makes of it. */
  type?: string;
  values: FilterValue[];
  empty?: boolean;
  upper_case?: boolean;
  /** The id of the value that a hidden group chooses. */
  defaultValue?: string;
  [key: string]: unknown;
}
