// For pages whose Content-Security-Policy forbids eval. PixiJS then draws a little more slowly.
import 'pixi.js/unsafe-eval';
