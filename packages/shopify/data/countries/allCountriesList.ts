import { countryRows } from '@plovista/core/services/countryRows';
import { labelsOf } from './labels';
import { layoutsOf } from './layouts';
import { formTemplates, shownTemplates } from './templates';
import type { CountryAddressFormat, FieldLabels } from './types';
import { zones } from './zones';

const zoneKinds: Record<string, string> = {
  County: 'COUNTY',
  Emirate: 'EMIRATE',
  Governorate: 'GOVERNORATE',
  Prefecture: 'PREFECTURE',
  Province: 'PROVINCE',
  State: 'STATE',
  'State/territory': 'STATE_AND_TERRITORY',
};

/** Countries whose forms say "Region" all the same. */
const otherKinds: Record<string, string> = { DZ: 'PROVINCE', LA: 'PROVINCE', UM: 'STATE', VE: 'STATE' };

const provinceKey = (code: string, { zone }: FieldLabels) => otherKinds[code] ?? zoneKinds[zone] ?? 'REGION';

/** Where an address is found by its postal code. */
const foundByZip = ['BR', 'JP', 'KR'];

/** How each country writes its addresses, with its calling code and its states, provinces and the like. */
export const allCountriesList: CountryAddressFormat[] = Object.entries(countryRows).map(
  ([code, [name, phoneNumberPrefix, continent]]) => {
    const labels = labelsOf(code);
    const [form, shown] = layoutsOf(code);
    return {
      name,
      code,
      continent,
      phoneNumberPrefix,
      autocompletionField: foundByZip.includes(code) ? 'zip' : 'address1',
      provinceKey: provinceKey(code, labels),
      labels,
      optionalLabels: { address2: `${labels.address2} (optional)` },
      formatting: {
        edit: formTemplates[form] ?? '',
        show: shownTemplates[shown] ?? '',
      },
      zones: Object.entries(zones[code] ?? {}).map(([zone, name]) => ({ name, code: zone })),
    };
  },
);
