import { http } from '@plovista/platform/http';

/** The next requests, or those that hold this text, do what they ask for, but nobody hears of it. */
export function loseAnswers(times = 1, text = ''): void {
  const { post } = http;
  let left = times;
  http.post = async <Answer>(...request: Parameters<typeof post>) => {
    const response = await post<Answer>(...request);
    if (!JSON.stringify(request).includes(text)) return response;
    left -= 1;
    if (left === 0) http.post = post;
    throw new Error('The answer got lost');
  };
}
