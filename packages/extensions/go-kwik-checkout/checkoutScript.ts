/**
 * Runs in the checkout page after the app's bridge, and passes on to the app what the service's SDK tells of. That one
 * comes when it comes.
 */
export const checkoutScript = `
(function () {
  var ask = function (action, params) {
    window.plovista.plovistaAction(action, params);
  };

  window.plovista.handleAppStateChange = function (message) {
    if (['background', 'active', 'inactive'].indexOf(message.state) < 0) return;
    var detail = { hidden: message.state !== 'active' };
    document.dispatchEvent(new CustomEvent('visibilitychange', { detail: detail }));
  };
  // Phones may run this more than once in one page.
  if (window.isHeardByApp) return;
  window.isHeardByApp = true;

  var receive = function (event) {
    try {
      var message = JSON.parse(event.data);
      if (message && message.action === 'appState') window.plovista.handleAppStateChange(message);
    } catch (error) {
      console.log('Error in a message of the app', error);
    }
  };
  // Android's messages reach the document, all others the window.
  document.addEventListener('message', receive);
  window.addEventListener('message', receive);

  var listen = function () {
    var sdk = window.gokwikSdk;
    if (!sdk) {
      setTimeout(listen, 500);
      return;
    }
    ask('CHECKOUT_LISTENS');
    sdk.on('modal_closed', function () {
      ask('GO_BACK', {});
    });
    sdk.on('orderSuccess', function (data) {
      ask('SET_ORDER_COMPLETE', { orderData: data });
    });
    sdk.on('openInBrowserTab', function (data) {
      var url = data && data.url;
      if (!url) return;
      if (/^http/.test(url)) {
        ask('OPEN_IN_WEBVIEW', { url: url, attributes: { exitFrameRegexList: ['dev-failure', 'dev-success'] } });
      } else ask('CHECK_WEBVIEW_CAN_HANDLE', { url: url });
    });
  };
  listen();

  document.addEventListener('gk-checkout-disable', function () {
    ask('OPEN_SHOPIFY_NATIVE_CHECKOUT', { replacePage: true });
  });
})();
true;
`;
