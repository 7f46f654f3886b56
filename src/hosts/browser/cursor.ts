import { app, Button, input, type Node } from '#engine';

/** Sets the mouse cursor to a hand over buttons. */
export function showCursor(canvas: HTMLCanvasElement, ratio: () => number): void {
  canvas.addEventListener('pointermove', ({ pointerType, buttons, offsetX, offsetY }) => {
    if (pointerType !== 'mouse' || buttons) return;
    const scale = ratio() / app.stage.scale.x;
    const place = { x: offsetX * scale, y: app.visibleHeight - offsetY * scale };
    canvas.style.cursor = buttonOf(input.nodeAt(place))?.interactable ? 'pointer' : '';
  });
}
function buttonOf(node: Node | null): Button | null {
  return node && (node.tryGet(Button) ?? buttonOf(node.parent));
}
