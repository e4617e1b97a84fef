import { isInFront } from '@plovista/app/navigation/navigationRef';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionDeps, ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

const recordOf = (value: unknown): UnknownRecord => (isRecord(value) ? value : {});

export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** A number with its country code, also from a field that keeps what was typed beside it. */
export const phoneOf = (value: unknown): string => textOf(isRecord(value) ? value.formated : value);

/** What the page holds that an action was run on. */
export function readPage({ pageState = {} }: ActionDeps) {
  const data = recordOf(pageState.blockData);
  return {
    form: recordOf(pageState._formData),
    /** What the page was opened with. */
    data,
    /** A code that was sent again from this page takes the place of the first one. */
    otpId: textOf(pageState.otpId) || textOf(data.otpId),
    failedChecks: Number(pageState.otpRetry) || 0,
  };
}

/** Whoever has gone elsewhere while the service was busy stays there. */
export const hasLeft = ({ navigationRoute }: ActionDeps): boolean =>
  Boolean(navigationRoute?.key && !isInFront(navigationRoute.key));

export function setOnPage({ coreDispatch }: ActionDeps, name: string, value: unknown, parent?: string): void {
  coreDispatch?.({ type: 'SET_VALUE', name, value, parent });
}

/**
 * What the page gets was typed by shoppers or comes from the service, so no text in it is a template. The action to run
 * after the login is the app's own.
 */
export const openPage = (
  pageId: string,
  pageData: UnknownRecord,
  redirectAction?: ActionRecord,
): ActionRecord => ({
  action: 'OPEN_INAPP_PAGE',
  pageId,
  params: { redirectAction, pageData: { ...markFromOutside(pageData), redirectAction } },
});
