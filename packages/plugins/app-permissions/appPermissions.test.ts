import { addFilter } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { permissions } from '@plovista/platform/permissions';
import { appPermissions } from './appPermissions';

test('the phone is asked once for all that a page needs, and for nothing that it does not know', () => {
  const request = jest.spyOn(permissions, 'request').mockResolvedValue([]);
  appPermissions.activate();
  addFilter('ensure-app-permissions-list', 'test', (needed, { url }) =>
    url === 'https://shop.example/stores' ? [{ value: 'location' }] : needed,
  );
  const need = (values: string[], url: string) =>
    emitEvent(
      'ensure-permissions',
      values.map((value) => ({ value })),
      { url },
    );
  need(['camera', 'location', 'contacts'], 'https://shop.example/call');
  need([], 'https://shop.example/stores');
  need([], 'https://shop.example/care');
  need(['contacts'], 'https://shop.example/care');
  expect(request.mock.calls).toEqual([[['location', 'camera']], [['location']]]);
});
