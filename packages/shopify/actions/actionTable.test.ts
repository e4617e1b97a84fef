import { handleAction } from '@plovista/app/actions/handleAction';
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { actions } from '@plovista/core/registries/actions';
import { registerCommerceActions } from './actionTable';

test('a name keeps the handler that a theme or plug-in gives it, registered before the shop’s own or after', async () => {
  navigationRef.current = { dispatch: jest.fn() } as unknown as typeof navigationRef.current;
  actions.registerAction('OPEN_CART', () => 'before');
  registerCommerceActions();
  actions.registerAction('OPEN_WISHLIST', () => 'after');
  expect(await handleAction({ action: 'OPEN_CART' })).toBe('before');
  expect(await handleAction({ action: 'OPEN_WISHLIST' })).toBe('after');
  expect(actions.getAllActions()).toHaveProperty('OPEN_PRODUCT');
});
