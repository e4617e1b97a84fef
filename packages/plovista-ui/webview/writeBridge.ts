/**
 * The script that gives a page `plovista.plovistaAction(action, params)` to ask for an action of the app. Whether the
 * page may is for the app to decide.
 */
export const writeBridge = (platform: string) => `
(function () {
  window.plovistaWebview = { platform: ${JSON.stringify(platform)} };
  window.plovista = {
    postMessage: function (message) {
      try {
        window.ReactNativeWebView.postMessage(JSON.stringify(message || {}));
      } catch (error) {
        console.log('Error in postMessage', error);
      }
    },
    plovistaAction: function (action, params) {
      window.plovista.postMessage({ plovistaAction: { action: action, params: params || {} } });
    },
  };
})();
true;
`;
