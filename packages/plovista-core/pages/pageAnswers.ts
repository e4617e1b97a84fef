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

const waiting = (url: string) => {
  const early = ahead.get(url);
  return early && Date.now() - early.askedAt < freshFor ? early.answer : undefined;
};

/** Asks for a page's description before anybody needs it. */
export function askAhead(url: string): void {
  if (waiting(url)) return;
  const answer = request(url);
  ahead.set(url, { answer, askedAt: Date.now() });
  // Whoever waits for the answer learns of the failure; whoever comes later asks anew.
  answer.catch(() => ahead.delete(url));
}

/** The answer that was asked for ahead, once, or else a new one. */
export function takeAnswer(url: string): Promise<PageAnswer> {
  const answer = waiting(url) ?? request(url);
  ahead.delete(url);
  return answer;
}
