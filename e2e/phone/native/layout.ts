/** Where a view stands within the one around it, and how large it is. */
export interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** What scrolls has no height to end at. */
interface Room {
  width: number;
  height?: number;
}

export interface LaidOut {
  viewName: string;
  props: Record<string, unknown>;
  children: LaidOut[];
  place?: Place;
  /** The room that it had for that. */
  room?: Room;
}

const numberOr = <Other>(value: unknown, other: Other) => (typeof value === 'number' ? value : other);

const isFree = ({ props }: LaidOut) => props.position === 'absolute';
const grows = ({ props }: LaidOut) => Boolean(props.flex || props.flexGrow);

/**
 * This is no real layout, but every view gets a place and a size that those who measure can work with: a row's views
 * share its width, and in a column those that grow share the height that the others leave.
 */
export function layOut(view: LaidOut, room: Room, fills = false): Place {
  const { props, children, viewName } = view;
  // React keeps the views in which nothing has changed.
  if (view.place && view.room?.width === room.width && view.room.height === room.height) return view.place;
  const width = numberOr(props.width, room.width);
  const height = numberOr(props.height, fills || props.height ? room.height : undefined);
  const below = numberOr(props.paddingBottom, 0);
  const inner = height === undefined || viewName.endsWith('ScrollView') ? undefined : height - below;

  const inFlow = children.filter((child) => !isFree(child));
  const isRow = String(props.flexDirection).startsWith('row');
  const content = isRow ? placeRow(inFlow, width, inner) : placeColumn(inFlow, width, inner);
  view.room = room;
  view.place = {
    left: 0,
    top: 0,
    width,
    height: height ?? (viewName === 'RCTRawText' ? 20 : content + below),
  };
  for (const child of children) if (isFree(child)) placeFree(child, view.place);
  return view.place;
}

/** Both give the height that the views take. */
function placeRow(views: LaidOut[], width: number, height?: number): number {
  let left = 0;
  let highest = 0;
  for (const view of views) {
    view.place = { ...layOut(view, { width: width / views.length, height }, grows(view)), left, top: 0 };
    left += view.place.width;
    highest = Math.max(highest, view.place.height);
  }
  return highest;
}

function placeColumn(views: LaidOut[], width: number, height?: number): number {
  const fixed = views.filter((view) => !grows(view));
  const used = fixed.reduce((sum, view) => sum + layOut(view, { width, height }).height, 0);
  const share = height && Math.max(0, height - used) / (views.length - fixed.length);
  let top = 0;
  for (const view of views) {
    const place = grows(view)
      ? layOut(view, { width, height: share }, true)
      : layOut(view, { width, height });
    view.place = { ...place, left: 0, top };
    top += place.height;
  }
  return top;
}

function placeFree(view: LaidOut, { width, height }: Place): void {
  const { top, bottom, left } = view.props;
  const isStretched = typeof top === 'number' && typeof bottom === 'number';
  const place = layOut(view, { width, height: isStretched ? height - top - bottom : height }, isStretched);
  const fromBottom = typeof bottom === 'number' ? height - bottom - place.height : 0;
  view.place = { ...place, left: numberOr(left, 0), top: numberOr(top, fromBottom) };
}
