interface PageAnswer {
  ok: boolean;
  status: number;
  body: unknown;
}

/** For how long an answer that was asked for ahead still counts, in milliseconds. */
const freshFor = 60_000;

const ahead = new Map<string, { answer: Promise<PageAnswer>; askedAt: number }>();

async function request(url: string): Promise<PageAnswer> {
  const answer = await fetch(url);
  return { ok: answer.ok, status: answer.status, body: await answer.json() };
}

/** Asks for a page's description before anybody needs it. */
export function askAhead(url: string): void {
  const answer = request(url);
  answer.catch(() => {}); // Whoever takes the answer learns of the failure.
  ahead.set(url, { answer, askedAt: Date.now() });
}

/** The answer that was asked for ahead, once, or else a new one. */
export function takeAnswer(url: string): Promise<PageAnswer> {
  const early = ahead.get(url);
  ahead.delete(url);
  return early && Date.now() - early.askedAt < freshFor ? early.answer : request(url);
}
