import { useTranslate } from '@plovista/app/theme/translations';
import dayjs from 'dayjs';
import { SizeBand } from '../grid/SizeBand';
import type { FitProfile } from '../profiles/fitProfile';

/** Who has taken the customer's own measures, to which the garment is made. */
export function SavedSizeNotice({ profile }: { profile: FitProfile }) {
  const translate = useTranslate();
  const day = dayjs.unix(profile.updatedOn).format('DD MMM, YYYY');
  return (
    <SizeBand
      text={`${translate('Your size is saved with us. ')}${profile.updatedBy}${translate(' updated your size on')} ${day}`}
    />
  );
}
