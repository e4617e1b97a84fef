/*
 * Holds the style sheet of the customiser page as one piece of markup. Part of the page's
 * behaviour rests on its selectors rather than on script: which choice looks picked, when the
 * initials can be seen and when a measure turns red. They depend on attributes and class names
 * that the fields and the script write, so a rename has to be made on both sides.
 */
import { Markup } from '../checkout/html';

/**
 * The radio inputs are transparent rather than hidden, so they can still take keyboard focus. The
 * span after each one draws the checked and focused looks, which is why it must stay the input's
 * next sibling. Initials show only while the checked radio carries data-initials. A measure turns
 * red only once the script has put the class asked on the form, so a fresh form shows no errors.
 * The deep bottom padding of main keeps its end clear of the fixed footer.
 */
export const style = new Markup(`
  :root { color-scheme: light; --ink: #151515; --quiet: #5b5b5b; --line: #dadada; --paper: #faf7f1; --fault: #b3261e }
  * { box-sizing: border-box }
  body { margin: 0; color: var(--ink); background: #fff; font: 15px/1.5 Arimo, Arial, sans-serif }
  header { position: sticky; top: 0; z-index: 1; display: flex; align-items: center; gap: 12px; padding: 10px 16px; background: #fff; border-bottom: 1px solid var(--line) }
  header b { flex: 1; font-size: 16px } header button { width: 44px; height: 44px; border: 0; background: none; font-size: 24px }
  figure { margin: 0; background: var(--paper); text-align: center } figure img { display: block; width: 100%; height: 30vh; object-fit: contain }
  main { padding: 12px 16px 150px } p { margin: 0; color: var(--quiet) }
  fieldset { margin: 24px 0 0; padding: 0; border: 0 } legend { margin-bottom: 8px; padding: 0; font-weight: 600 }
  .choices { display: flex; flex-wrap: wrap; gap: 8px } .choices label { position: relative }
  .choices input { position: absolute; opacity: 0 } .choices span { display: block; min-height: 44px; padding: 10px 16px; border: 1px solid var(--line); border-radius: 22px }
  .choices :checked + span { border-color: var(--ink); background: var(--ink); color: #fff }
  .measure { display: block; margin-top: 20px; font-weight: 600 }
  .field { display: flex; align-items: center; margin-top: 8px; border: 1px solid var(--line); border-radius: 10px; font-weight: 400 }
  .field i { padding-right: 16px; color: var(--quiet); font-style: normal }
  .field input { flex: 1; min-width: 0; height: 48px; padding: 0 16px; border: 0; border-radius: 10px; background: none; color: inherit; font: inherit; outline: 0 }
  .measure small { display: block; margin-top: 4px; color: var(--quiet); font-size: 13px; font-weight: 400 }
  .asked .measure:has(:invalid) .field { border-color: var(--fault) } .asked .measure:has(:invalid) small, #fault { color: var(--fault) }
  .choices :focus-visible + span, .field:focus-within { outline: 2px solid #b58f57; outline-offset: 1px }
  figure:has(+ [data-kind=size]) img { height: 20vh } input::-webkit-inner-spin-button { appearance: none }
  .initials { display: none; max-width: 160px } fieldset:has([data-initials]:checked) .initials { display: flex }
  footer { position: fixed; inset: auto 0 0; padding: 12px 16px 20px; background: #fff; border-top: 1px solid var(--line) }
  footer button { width: 100%; min-height: 48px; border: 0; border-radius: 16px; background: var(--ink); color: #fff; font: inherit; font-weight: 600 }
  footer .plain { background: none; color: var(--ink); font-weight: 400; text-decoration: underline }
`);
