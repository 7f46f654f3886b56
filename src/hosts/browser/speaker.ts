import type { SoundOutput } from '#engine/host/Host';

/** Web Audio. Browsers let it speak from the player's first touch or key on. */
export function speaker(): SoundOutput {
  let context: AudioContext | null = null;
  const buffers = new WeakMap<Float32Array, AudioBuffer>();
  const unlock = () => {
    if (typeof AudioContext === 'undefined') return;
    context ??= new AudioContext({ latencyHint: 'interactive' });
    if (context.state !== 'running') void context.resume().catch(() => {});
  };
  // stays: a phone call or another tab may take the sound away again
  for (const type of ['pointerdown', 'pointerup', 'keydown']) window.addEventListener(type, unlock, true);
  // no music from a pocket
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) void context?.suspend().catch(() => {});
    else if (context) unlock();
  });

  const bufferOf = (audio: AudioContext, samples: Float32Array, rate: number): AudioBuffer => {
    let buffer = buffers.get(samples);
    if (!buffer) {
      buffer = audio.createBuffer(1, samples.length, rate);
      buffer.getChannelData(0).set(samples);
      buffers.set(samples, buffer);
    }
    return buffer;
  };

  return {
    get unlocked() {
      return context?.state === 'running';
    },
    play(samples, rate, { loop, volume }, ended) {
      const audio = context!;
      const gain = audio.createGain();
      gain.gain.value = volume;
      gain.connect(audio.destination);
      const buffer = bufferOf(audio, samples, rate);
      let source: AudioBufferSourceNode | null = null;
      let startedAt = 0;
      let offset = 0;
      const start = () => {
        const next = audio.createBufferSource();
        next.buffer = buffer;
        next.loop = loop;
        next.connect(gain);
        next.onended = () => {
          if (source !== next) return;
          source = null;
          gain.disconnect();
          ended();
        };
        next.start(0, offset);
        startedAt = audio.currentTime - offset;
        source = next;
      };
      const halt = () => {
        const playing = source;
        source = null;
        playing?.stop();
      };
      start();
      return {
        stop: () => {
          halt();
          gain.disconnect();
        },
        pause: () => {
          if (!source) return;
          offset = (audio.currentTime - startedAt) % buffer.duration;
          halt();
        },
        resume: () => {
          if (!source) start();
        },
        // a short slide: a jump would click
        volume: (value) => void gain.gain.setTargetAtTime(value, audio.currentTime, 0.015),
      };
    },
  };
}
