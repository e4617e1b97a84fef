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

/**
 * A plain table without a script, so unlike the care page it sends nothing to the app. Cells and
 * rows have no closing tags, which HTML allows: the next `<th>`, `<td>` or `<tr>` ends the one
 * before. The dashes in the ranges are not ASCII and the page names no charset itself, so it
 * depends on the `charset=utf-8` that the service puts into the Content-Type header.
 */
const sizes = `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>Size chart</title>
<style>
  body { margin: 0; padding: 8px 24px 32px; color: #1C2130; font: 16px/1.6 system-ui, sans-serif }
  h1 { margin: 0 0 16px; font-size: 24px }
  table { width: 100%; border-collapse: collapse; text-align: center }
  th, td { padding: 10px 0; border-bottom: 1px solid #E6DFD1 }
</style>
<h1>Which size are you?</h1>
<table>
  <tr><th>Size<th>Chest, cm<th>Waist, cm
  <tr><th>XS<td>86–91<td>71–76
  <tr><th>S<td>91–97<td>76–81
  <tr><th>M<td>97–102<td>81–86
  <tr><th>L<td>102–107<td>86–91
  <tr><th>XL<td>107–112<td>91–97
  <tr><th>XXL<td>112–117<td>97–102
</table>
<p>Between two sizes, take the larger one.</p>
</html>`;

/**
 * A still page that starts no call. `min-height: 100vh` with the grid centres the text on the
 * screen, and `border-box` counts any padding into that height.
 */
const videoCall = `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>Video call</title>
<style>
  body { display: grid; place-content: center; min-height: 100vh; margin: 0; padding: 0 24px; box-sizing: border-box;
    background: #1C2130; color: #F6F1E7; font: 17px/1.6 system-ui, sans-serif; text-align: center }
  h1 { margin: 0; font-size: 24px }
</style>
<h1>Mira is with you in a moment</h1>
<p>She has the new linens on the table.</p>
</html>`;

/**
 * The keys are the last part of the address: `video-call` is served at `/web/video-call`. Renaming
 * one breaks whatever links to it.
 */
export const webPages: Record<string, string> = { care, sizes, 'video-call': videoCall };
