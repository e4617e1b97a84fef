import type { SignedCode } from '@plovista/core/types';
import { signed } from './signing';

/** Whom the demo signs in. The local Storefront API takes the access token for a pass, too. */
export const demoShopper = {
  id: 'gid://shopify/Customer/7000000000001',
  email: 'ada@halvorn.example',
  firstName: 'Ada',
  lastName: 'Menon',
  displayName: 'Ada Menon',
  phone: '+910000000003',
  tags: [],
  accessToken: 'demo-shopper-token',
};

/**
 * Actions that the app has no handler for until the configuration brings one: each text is the body of a function of
 * `action` and `deps`. Pages use them like any other action.
 */
const texts = {
  DEMO_SIGN_IN: `
    const params = { multipassToken: '${demoShopper.accessToken}', headless: true, ignoreLoginRedirect: true };
    const login = await deps.handleAction({ action: 'LOGIN_USER_MULTIPASS', params }, deps);
    if (!login || login.status !== 'success') throw new Error(login ? login.message : 'Something went wrong');
    return { status: 'success' };`,

  // Gives the shopper another first name, which every page that greets them follows.
  DEMO_RENAME: `
    const user = deps.appStorageState.user;
    const firstName = user.firstName === 'Asha' ? 'Ada' : 'Asha';
    deps.coreDispatch({ type: 'SET_APP_STORAGE_STATE', value: { user: Object.assign({}, user, { firstName }) } });
    return { status: 'success' };`,

  // The home screen with a tab bar, or the home page alone.
  DEMO_SET_HOME: `
    const settings = Object.assign({}, deps.appStorageState.settings, { home_nav_type: action.params.type });
    deps.coreDispatch({ type: 'SET_APP_STORAGE_STATE', value: { settings } });
    return { status: 'success' };`,

  // Narrows the page's lists to an occasion.
  DEMO_NARROW: `
    deps.coreDispatch({ type: 'set_all_filter', filter: action.params.filter });
    deps.coreDispatch({ type: 'SET_PAGE_VAR', name: 'occasion', value: action.params.occasion });
    return { status: 'success' };`,

  // Sets a value in the state of the page.
  DEMO_SET_ON_PAGE: `
    deps.coreDispatch({ type: 'SET_PAGE_VAR', name: action.params.name, value: action.params.value });
    return { status: 'success' };`,

  // Loads the colours of the page's garment, for the blocks that find them in the page's state.
  DEMO_SHOW_COLOURS: `
    const productIds = JSON.parse(deps.pageState.blockData.node.custom_product_variants.value);
    const query = { methodName: 'products', params: { ids: productIds } };
    const [answer] = await deps.runDataSource({ dataSource: { source: 'shopify' } }, query);
    const value = answer.data.data.nodes.map((product, pIndex) => {
      const imageUrl = product.images.edges[0].node.url;
      return { id: product.id, product, productIds, pIndex, imageUrl };
    });
    deps.coreDispatch({ type: 'SET_PAGE_VAR', name: 'productColors', value });
    return { status: 'success' };`,

  // Takes what a shopper says of a product. Without stars, the shop refuses it.
  SUBMIT_PRODUCT_REVIEW: `
    const { id, content, rating } = action.params;
    const { displayName: name, email } = deps.appStorageState.user || {};
    const mutationData = { product_id: id, name, email, rating, title: 'From the app', body: content };
    const query = { methodName: 'addReview', params: { mutationData } };
    const [answer] = await deps.runDataSource({ dataSource: { source: 'shopify' } }, query);
    const { data } = answer.data;
    if (!data || !data.judgemeReviews) return { status: 'fail', message: 'How many stars is it worth?' };
    return { status: 'success', message: 'Thank you. Others will read it soon.' };`,

  // Pays with a gift card, and says why when it can't: the app's own actions leave that to whoever asks.
  DEMO_GIFT_CARD: `
    const tell = (title) => deps.handleAction({ action: 'SHOW_MESSAGE', params: { title } }, deps);
    if (!deps.appStorageState.shopifyCart) return tell('Cart is empty');
    const { cart, userErrors = [] } = await deps.handleAction({ action: action.params.name, params: action.params }, deps);
    if (!cart || userErrors.length) await tell(userErrors.length ? userErrors[0].message : 'Something went wrong');
    return { status: cart && !userErrors.length ? 'success' : 'fail' };`,

  // Points that the shopper has collected. Only this page knows of them.
  APPLY_REDEEM: `
    if (action.params.redeem.toUpperCase() !== 'POINTS500') return { status: 'fail' };
    return { redeem_applied: { coupon: 'POINTS500', discount_display: '500 points' } };`,
  REMOVE_REDEEM: `return { status: 'success' };`,

  // Where an order is paid for: here that is the checkout of the bag.
  GET_REDIRECT_URL: `
    const { shopifyCart } = deps.appStorageState;
    return shopifyCart ? shopifyCart.checkoutUrl : undefined;`,

  // Chooses the gift that the bag can earn next.
  DEMO_OFFER_GIFT: `
    const query = { methodName: 'product', params: { productHandle: 'silk-knit-tie' } };
    const [answer] = await deps.runDataSource({ dataSource: { source: 'shopify' } }, query);
    const productData = answer.data.data;
    deps.coreDispatch({ type: 'SET_APP_STORAGE_STATE', value: { next_free_gift_product: { productData } } });
    return { status: 'success' };`,
};

export const serverActions: Record<string, SignedCode> = Object.fromEntries(
  Object.entries(texts).map(([name, code]) => [name, signed(code)]),
);
