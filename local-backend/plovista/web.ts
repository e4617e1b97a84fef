/** A web page of the shop that talks to the app around it. */
const care = `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>Care</title>
<style>
  body { margin: 0; padding: 32px 24px; background: #F6F1E7; color: #1C2130; font: 17px/1.6 Georgia, serif }
  h1 { font-size: 30px; line-height: 1.2 }
  button { padding: 15px 24px; border: 0; background: #1C2130; color: #F6F1E7; font: inherit }
</style>
<h1>Clothes last longer than instructions</h1>
<p>Brush wool after wearing it, and give it a day off. Wash shirts at thirty degrees, buttons closed. Linen wants to
be ironed damp, or not at all.</p>
<p>Everything else we do for you, as long as you live.</p>
<button>Back to the shop</button>
<script>
  const app = window.ReactNativeWebView || { postMessage: (message) => parent.postMessage(message, '*') };
  document.querySelector('button').onclick = () =>
    app.postMessage(JSON.stringify({ plovistaAction: { action: 'GO_BACK' } }));
</script>
</html>`;

export const webPages: Record<string, string> = { care };
