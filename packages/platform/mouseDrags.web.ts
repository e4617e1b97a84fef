import type * as phone from './mouseDrags';

/** So far, in points, a hand moves that only means to press. */
const unsteadiness = 5;

const scrollsSideways = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

function findRow(target: EventTarget | null): HTMLElement | undefined {
  for (let element = target; element instanceof HTMLElement; element = element.parentElement) {
    if (element instanceof HTMLInputElement) return undefined;
    if (scrollsSideways(element)) return element;
  }
  return undefined;
}

/** The mouse is let go on something that would take it for a press. */
function swallowClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}

function startDrag({ button, target, clientX }: MouseEvent): void {
  const row = button === 0 && findRow(target);
  if (!row) return;
  const { scrollLeft } = row;
  let isDrag = false;
  const drag = (event: MouseEvent) => {
    const distance = event.clientX - clientX;
    isDrag ||= Math.abs(distance) > unsteadiness;
    if (!isDrag) return;
    // It would hold a row of pages back until it has come half way.
    row.style.scrollSnapType = 'none';
    row.scrollLeft = scrollLeft - distance;
  };
  const end = () => {
    window.removeEventListener('mousemove', drag);
    if (!isDrag) return;
    row.style.scrollSnapType = '';
    swallowClick();
  };
  window.addEventListener('mousemove', drag);
  window.addEventListener('mouseup', end, { once: true });
}

export const letMouseDrag: typeof phone.letMouseDrag = () => {
  window.addEventListener('mousedown', startDrag);
  // A browser would carry a picture or a link away instead.
  window.addEventListener('dragstart', (event) => findRow(event.target) && event.preventDefault());
};
