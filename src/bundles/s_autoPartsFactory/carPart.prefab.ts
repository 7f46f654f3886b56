import { type Prefab, sprite } from '#engine';
import { RigidBody } from '#engine/physics';
import { APFCarPart } from './APFCarPart.ts';
import { CarPartTypeNames, eCarPartType, outlineOf } from './carParts.ts';
import { art } from './places.ts';
import { eSynthesisEffectPath } from './synthesisEffects.ts';

/** Larger effect from this tier on. */
const LARGE = eCarPartType.CarPart5;

const carPart =
  (type: eCarPartType): Prefab =>
  () => {
    const { SynthesisEffect1, SynthesisEffect2 } = eSynthesisEffectPath;
    const part = new APFCarPart().set({
      curCarPart: type,
      curCarPartPath: type as number,
      nextCarPartPath: Math.min(type + 1, eCarPartType.CarPart13),
      curSyncEffect: type < LARGE ? SynthesisEffect1 : SynthesisEffect2,
    });
    // heavy things fall fast
    const body = new RigidBody().set({ bullet: true, gravityScale: 2 });
    return sprite(CarPartTypeNames[type], art(`part/${type + 1}`), {
      use: [body, outlineOf(type), part],
    });
  };

export const carParts: Record<string, Prefab> = Object.fromEntries(
  CarPartTypeNames.map((name, type) => [name, carPart(type)]),
);
