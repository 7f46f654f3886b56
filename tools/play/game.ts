// The game's parts that the headless player uses. Tests of the engine don't load it.
export { state } from '#game/run/state';
export { fakeHostFor, fakeHostSign } from '../../src/hosts/fakes/play.ts';
export { startGame } from '../../src/hosts/startGame.ts';
export { HandCheck } from './handCheck.ts';
