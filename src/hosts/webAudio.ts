import { guarded } from '#engine';
import type { SoundOutput } from '#engine/host/Host';

/** Volume that undoes the compressor's gain. */
const MAKEUP_GAIN = 0.737;
function compressor(audio: AudioContext): AudioNode {
  const made = audio.createDynamicsCompressor();
  const settings = { threshold: -6, knee: 4, ratio: 16, attack: 0.002, release: 0.12 };
  for (const [name, value] of Object.entries(settings)) made[name as keyof typeof settings].value = value;
  const gain = audio.createGain();
  gain.gain.value = MAKEUP_GAIN;
  made.connect(gain);
  gain.connect(audio.destination);
  return made;
}

/** Seconds of the fade where a sound is cut, which would click. */
const FADE_SECONDS = 0.015;

const outputs = new WeakMap<AudioContext, AudioNode>();
/** One compressor for all sounds, so that many together aren't too loud. */
function outputOf(audio: AudioContext): AudioNode {
  let output = outputs.get(audio);
  if (!output) outputs.set(audio, (output = guarded('compressor', () => compressor(audio)) ?? audio.destination));
  return output;
}

/** Plays samples through Web Audio. */
export function playThrough(context: () => AudioContext): SoundOutput['play'] {
  const buffers = new WeakMap<Float32Array, AudioBuffer>();
  const bufferOf = (audio: AudioContext, samples: Float32Array, rate: number): AudioBuffer => {
    let buffer = buffers.get(samples);
    if (!buffer) {
      buffer = audio.createBuffer(1, samples.length, rate);
      buffer.getChannelData(0).set(samples);
      buffers.set(samples, buffer);
    }
    return buffer;
  };

  return (samples, rate, { loop, volume, from = 0 }, ended) => {
    const audio = context();
    const buffer = bufferOf(audio, samples, rate);
    let now: { source: AudioBufferSourceNode; gain: AudioParam } | null = null;
    let offset = from;
    let startedAt = 0;
    const start = () => {
      const source = audio.createBufferSource();
      const gain = audio.createGain();
      gain.gain.value = offset ? 0 : volume;
      if (offset) gain.gain.setTargetAtTime(volume, audio.currentTime, FADE_SECONDS);
      gain.connect(outputOf(audio));
      source.buffer = buffer;
      source.loop = loop;
      source.connect(gain);
      source.onended = () => {
        gain.disconnect();
        if (now?.source !== source) return;
        now = null;
        ended();
      };
      source.start(0, offset);
      startedAt = audio.currentTime - offset;
      now = { source, gain: gain.gain };
    };
    const halt = () => {
      if (!now) return;
      const { currentTime } = audio;
      // music fades slowly; a sound that begins while the game is paused isn't heard
      const soft = currentTime === startedAt ? 0 : loop ? 4 * FADE_SECONDS : FADE_SECONDS;
      now.gain.setTargetAtTime(0, currentTime, soft);
      now.source.stop(currentTime + 5 * soft);
      now = null;
    };
    const position = () => (now ? (audio.currentTime - startedAt) % buffer.duration : offset);
    start();
    return {
      stop: halt,
      pause: () => {
        offset = position();
        halt();
      },
      resume: () => {
        if (!now) start();
      },
      volume: (value) => {
        volume = value;
        now?.gain.setTargetAtTime(value, audio.currentTime, FADE_SECONDS);
      },
      position,
    };
  };
}
