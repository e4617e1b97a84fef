/*
 * Wraps the content of a checkout page in a complete HTML document with the shop's header, one
 * shared stylesheet and a small script that reports the address to a surrounding window.
 * Stylesheet and script are fixed Markup, so the template puts them in unchanged, while a title
 * given as a string is escaped. The result is a plain string, ready to be the body of a reply.
 */
import { html, Markup } from './html';

/**
 * Must be Markup: as a string, the ">" in selectors such as "form > p" would be escaped, and
 * browsers do not decode entities inside a style element. The class names are the ones that the
 * page templates use, so a renamed class has to change on both sides.
 */
const style = new Markup(`
  :root { color-scheme: light; --ink: #1c2130; --quiet: #667085; --line: #e2dccf; --paper: #f6f1e7; --brass: #8a6a38 }
  * { box-sizing: border-box }
  body { margin: 0; color: var(--ink); background: #fff; font: 16px/1.5 system-ui, sans-serif }
  header { padding: 20px 24px; border-bottom: 1px solid var(--line); text-align: center; letter-spacing: .3em; text-indent: .3em; font-weight: 600 }
  main { display: grid; gap: 32px; max-width: 1040px; margin: 0 auto; padding: 28px 20px 64px }
  h1 { margin: 0 0 8px; font-size: 24px } h2 { margin: 28px 0 10px; font-size: 17px } p { margin: 0 0 10px }
  label { display: block; margin-bottom: 12px; font-size: 14px; color: var(--quiet) }
  input, select { display: block; width: 100%; min-height: 46px; margin-top: 4px; padding: 0 12px; border: 1px solid #c9ced6; border-radius: 6px; background: #fff; color: var(--ink); font: inherit }
  input:focus-visible, select:focus-visible, button:focus-visible, a:focus-visible { outline: 3px solid #b58f57; outline-offset: 1px }
  .pair { display: grid; grid-template-columns: 1fr 1fr; gap: 0 12px }
  .choice { display: flex; align-items: center; gap: 10px; min-height: 52px; margin: 0; padding: 0 14px; border: 1px solid var(--line); color: var(--ink); font-size: 16px }
  .choice + .choice { border-top: 0 } .choice input { width: 18px; min-height: 0; height: 18px; margin: 0; accent-color: var(--ink) } .choice b { margin-left: auto; font-weight: 500 }
  button, .button { display: block; width: 100%; min-height: 52px; margin-top: 24px; border: 0; border-radius: 6px; background: var(--ink); color: #fff; font: 600 16px/52px system-ui, sans-serif; text-align: center; text-decoration: none; cursor: pointer }
  aside { align-self: start; padding: 20px; border-radius: 10px; background: var(--paper) }
  .line { display: grid; grid-template-columns: 64px 1fr auto; gap: 14px; align-items: center; margin-bottom: 14px; font-size: 15px }
  .line img { width: 64px; height: 80px; border-radius: 6px; object-fit: cover; background: #fff } small { display: block; color: var(--quiet) } form > p { margin-top: 10px }
  dl { display: grid; grid-template-columns: 1fr auto; gap: 6px 12px; margin: 0; padding-top: 14px; border-top: 1px solid var(--line) } dd { margin: 0; text-align: right }
  .total { font-weight: 600; font-size: 18px } .fault { padding: 12px 14px; border-radius: 6px; background: #f7e3dc; color: #7a2a17 } .quiet { color: var(--quiet) }
  @media (min-width: 860px) { main.wide { grid-template-columns: 1fr 400px } }
`);

/** Tells the app in which this page is framed where it is; a browser does not let it look for itself. */
const report = new Markup(
  `<script>if (parent !== window) parent.postMessage(JSON.stringify({ type: 'urlChange', url: location.href }), '*')</script>`,
);

/**
 * Content has to arrive as Markup, or its tags would show up as text. With wide set, main gets the
 * class that places the content and a 400px column side by side from 860px of width upwards; below
 * that, and on pages that are not wide, everything stands in one column. When it is false the
 * expression yields false, which the template writes as nothing.
 */
export const layout = (title: string, content: Markup, wide = false) =>
  html`<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title} · Halvorn</title>
<style>${style}</style>
</head>
<body>
<header>HALVORN</header>
<main${wide && html` class="wide"`}>${content}</main>
${report}
</body>
</html>`.text;
