import { app } from '#engine';
import type { Answers } from './answers.ts';

/** The developer's server: login, events, switches. Null: no connection. */
export function backEnd(url: string, body: any, answers: Answers): object | null {
  if (url.endsWith('/login')) {
    if (answers.login !== 'ok') return { ret: 1 };
    return { ret: 0, data: { id: 7, uid: 'u7', openid: 'o7', userinfo: '{"city":"惊海"}' } };
  }
  if (url.endsWith('/api'))
    return body.event
      ? { ret: 0, curtime: Math.floor(app.host.now() / 1000) }
      : { ret: 0, data: answers.switches ?? undefined };
  return { ret: 0 };
}
