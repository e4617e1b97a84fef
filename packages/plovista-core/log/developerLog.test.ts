import { activateDeveloperMode, getLogs, log, provideCollectorIds } from './developerLog';

test('entries are kept and uploaded only in developer mode, without their secrets', async () => {
  const sent = jest.fn(async (_url: string, _request: RequestInit) => new Response());
  globalThis.fetch = sent as unknown as typeof fetch;
  log('before');
  provideCollectorIds(() => ({ installId: 'phone-1', sessionId: 'session-1' }));
  activateDeveloperMode();
  log('first', { token: 't' });
  log('second');

  expect(getLogs().map(({ data }) => data)).toEqual([['second'], ['first', { token: '***' }]]);
  expect(sent).toHaveBeenCalledTimes(2);
  const [url, request] = sent.mock.calls[0] ?? [];
  expect(url).toMatch(/\/v2\/events\/app-logs$/);
  const [record] = JSON.parse(String(request?.body)).logs;
  expect(record).toMatchObject({
    params: { data: ['first', { token: '***' }] },
    app_name: 'Halvorn Company',
    install_id: 'phone-1',
    session_id: 'session-1',
  });
});
