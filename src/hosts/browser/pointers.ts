import type { HostEvents, Pointer } from '#engine/host/Host';

/** Reports fingers and mouse. Each gets the lowest free number as its id. */
export function listenToPointers(canvas: HTMLCanvasElement, events: HostEvents, ratio: () => number): void {
  const down: (number | undefined)[] = [];
  const place = (event: MouseEvent, id: number): Pointer => {
    const { left, top } = canvas.getBoundingClientRect();
    return { id, x: (event.clientX - left) * ratio(), y: (event.clientY - top) * ratio() };
  };
  const onPointer = (type: string, tell: (event: PointerEvent, id: number) => void) =>
    canvas.addEventListener(type, (event) => {
      const id = down.indexOf((event as PointerEvent).pointerId);
      if (id >= 0) tell(event as PointerEvent, id);
    });

  canvas.addEventListener('pointerdown', (event) => {
    if (event.pointerType === 'mouse' && event.button !== 0) return;
    event.preventDefault();
    (document.activeElement as HTMLElement | null)?.blur();
    // still pressed: the mouse was released outside the page, in another tab or on a locked screen
    const id = [event.pointerId, undefined].map((one) => down.indexOf(one)).find((at) => at >= 0) ?? down.length;
    down[id] = event.pointerId;
    events.down(place(event, id));
    // last, since browsers throw if the finger has left already
    canvas.setPointerCapture(event.pointerId);
  });
  onPointer('pointermove', (event, id) => {
    if (event.buttons) return events.move(place(event, id));
    down[id] = undefined;
    events.cancel(place(event, id));
  });
  onPointer('pointerup', (event, id) => {
    down[id] = undefined;
    events.up(place(event, id));
  });
  onPointer('pointercancel', (event, id) => {
    down[id] = undefined;
    events.cancel(place(event, id));
  });
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  canvas.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      const line = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : 20;
      events.wheel(place(event, 0), event.deltaY * line * ratio());
    },
    { passive: false },
  );
}
