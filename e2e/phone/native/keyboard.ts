import { tellApp } from './callables';
import { isIos, screen } from './screen';
import { later } from './time';
import { emit, type View } from './views';

/** Of a small phone's screen it takes half. */
const height = 336;
const place = { screenX: 0, screenY: screen.height - height, width: screen.width, height };
const away = { ...place, screenY: screen.height, height: 0 };

let field: View | undefined;

function tell(name: 'Show' | 'Hide', endCoordinates: object): void {
  const event = { endCoordinates, duration: isIos ? 250 : 0, easing: 'keyboard' };
  if (isIos) tellApp(`keyboardWill${name}`, event);
  later(tellApp, 0, `keyboardDid${name}`, event);
}

/** Where the part of the screen ends that it leaves free. */
export const freeHeight = (): number => (field ? place.screenY : screen.height);

export function focus(view: View): void {
  if (field?.tag === view.tag) return;
  const isUp = field !== undefined;
  if (field) emit(field, 'topBlur', {});
  field = view;
  emit(view, 'topFocus', {});
  if (!isUp) tell('Show', place);
}

export function blur(view: View): void {
  if (field?.tag !== view.tag) return;
  field = undefined;
  emit(view, 'topBlur', {});
  tell('Hide', away);
}
