import { HttpError, type HttpResponse } from './http';
import { isRecord } from './isRecord';

/** Some services give everything a good status, and say in the body what went wrong. */
function tellsFailure(body: unknown): boolean {
  if (!isRecord(body)) return false;
  const { error, errors, status } = body;
  return Boolean(error || (Array.isArray(errors) ? errors.length : errors)) || Number(status) >= 400;
}

function expect<T>(isMet: boolean, answer: HttpResponse<T>): HttpResponse<T> {
  if (isMet) return answer;
  throw new HttpError(`Status ${answer.status}, but no word of success`, answer);
}

/** Lets pass what answers a question. A service that says nothing, or that it failed, has not said "none" or "no". */
export const expectAnswer = <T>(answer: HttpResponse<T>): HttpResponse<T> =>
  expect(isRecord(answer.data) && !tellsFailure(answer.data), answer);

/** What stands before a service that is closed or too busy often answers in its place, with a page and a good status. */
const isPage = (body: unknown): boolean => typeof body === 'string' && /^\s*</.test(body);

/** Lets pass what says in any way that a service has done what it was asked to do. */
export function expectDone<T>(answer: HttpResponse<T>): HttpResponse<T> {
  const { data } = answer;
  const isRefused = isRecord(data) && data.success === false;
  return expect(Boolean(data) && !isPage(data) && !isRefused && !tellsFailure(data), answer);
}
