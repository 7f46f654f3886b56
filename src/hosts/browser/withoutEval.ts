// Some servers forbid pages to make code while they run. The graphics library then draws with this, a little more slowly.
import 'pixi.js/unsafe-eval';
