import { hostObject } from '../../platform/hostObject.ts';

/** A static method of the Android shell; classes are named from its own package on. Its answer is a text or nothing. */
export function callJava(type: string, method: string, signature: string, ...args: (number | string)[]): string | void {
  return hostObject('AndroidShell')?.callStatic(type, method, signature, JSON.stringify(args));
}
