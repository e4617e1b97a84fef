import { render, waitFor } from '@testing-library/react-native';
import { ConfigLoader } from './ConfigLoader';
import { reusableBlockStoreApi } from './reusableBlockStore';
import { templateStoreApi } from './templateStore';

const served: Record<string, unknown> = {};

beforeAll(() => {
  global.fetch = jest.fn(async (url) => {
    const list = served[new URL(String(url)).searchParams.get('type') ?? ''];
    return new Response(JSON.stringify(list ?? { message: 'down' }), { status: list ? 200 : 500 });
  });
});

test('templates are replaced, reusable blocks only added, and a failure changes nothing', async () => {
  templateStoreApi().getState().setTemplatePages({ old: {} });
  reusableBlockStoreApi().getState().setReusableBlocks({ old: {} });
  const held = () => [
    templateStoreApi().getState().templatePages,
    reusableBlockStoreApi().getState().reusableBlocks,
  ];

  served['reusable-blocks'] = { inAppPages: [{ inAppPageId: 'footer', blocks: [] }] };
  const footer = { inAppPageId: 'footer', blocks: [] };
  render(<ConfigLoader />);
  await waitFor(() => expect(held()).toEqual([{ old: {} }, { old: {}, footer }]));

  served.template = { inAppPages: [{ inAppPageId: 'home' }] };
  render(<ConfigLoader />);
  await waitFor(() => expect(held()).toEqual([{ home: { inAppPageId: 'home' } }, { old: {}, footer }]));
});
