/*
 * Joins the review and booking routes with one for a drawn icon; were two keys the same, the later
 * one would win.
 */
import { routes } from './http';
import { bitmap } from './pictures/bitmap';
import { bookingPage } from './productWidgets';
import { reviewPages } from './reviews/service';

/**
 * 24 units become 96 pixels, so the 1.5 stroke is 6 pixels wide.
 */
const phone = `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 24 24" fill="none" stroke="#fff" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round">
<rect x="6" y="2" width="12" height="20" rx="2.5"/><path d="M9 9h.01M12 9h.01M15 9h.01M11 18.5h2"/></svg>`;

/** The app platform's static pages, and the pictures for its own blocks. */
export const pages = routes({
  'GET /images/otp.png': () => bitmap(phone),
  ...reviewPages,
  ...bookingPage,
});
