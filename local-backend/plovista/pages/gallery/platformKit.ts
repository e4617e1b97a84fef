/*
 * A page with a single demo block, which receives the address of a shirt picture asked for at 170
 * by 170.
 */
import { demoBlock, screen } from '../../build';
import type { Page } from '../../page';

export const platformKit: Page = ({ picture }) => ({
  title: 'The platform’s kit',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [demoBlock('gallery-platform-kit', { picture: picture('shirt', { width: 170, height: 170 }).url })],
});
