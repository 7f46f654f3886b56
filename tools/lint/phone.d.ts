// Beside the language itself, this is all that the game may count on wherever it runs (`tsconfig.game.json`).
declare const console: Record<'log' | 'warn' | 'error', (...what: unknown[]) => void>;

// Canvases come from the host. How they are used is checked with all other types, by `tsconfig.json`.
interface CanvasRenderingContext2D {
  measureText(text: string): { width: number };
  [name: string]: any;
}
type CanvasImageSource = any;
type ImageBitmap = any;
type AudioContext = any;
