import { app } from '#engine';
import type { Answers } from '../../hosts/fakes/answers.ts';
import { FakeHost } from '../../hosts/fakes/FakeHost.ts';
import { openRecords } from '../data/testing.ts';
import { type HostId, PlatformConfig } from '../platform/PlatformConfig.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { connectHost } from './connectHost.ts';

/** A run of the game on a fake host, without screens. */
export function openOn(hostId: HostId, answers: Partial<Answers> = {}) {
  const host = openRecords();
  const stop = app.start();
  const fake = new FakeHost(hostId, answers);
  connectHost();
  PlatformConfig.Instance;
  PlatformMgr.Instance().init({ title: '', onLoginned: () => {} });
  return {
    fake,
    pass: (seconds: number) => host.clock.pass(seconds),
    close: () => {
      stop();
      fake.remove();
    },
  };
}
