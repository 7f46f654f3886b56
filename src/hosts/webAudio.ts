import { guarded } from '#engine';
import type { SoundOutput } from '#engine/host/Host';

/** Makes up for the compressor, which raises quiet sounds. */
const EVEN = 0.737;
function compressor(audio: AudioContext): AudioNode {
  const made = audio.createDynamicsCompressor();
  const settings = { threshold: -6, knee: 4, ratio: 16, attack: 0.002, release: 0.12 };
  for (const [name, value] of Object.entries(settings)) made[name as keyof typeof settings].value = value;
  const gain = audio.createGain();
  gain.gain.value = EVEN;
  made.connect(gain);
  gain.connect(audio.destination);
  return made;
}

/** Seconds of a fade where a sound is cut, which would click otherwise. */
const SOFT = 0.015;

const speakers = new WeakMap<AudioContext, AudioNode>();
/** One compressor for all sounds, so that many at a time don't get too loud. */
function speakerOf(audio: AudioContext): AudioNode {
  let speaker = speakers.get(audio);
  if (!speaker) speakers.set(audio, (speaker = guarded('compressor', () => compressor(audio)) ?? audio.destination));
  return speaker;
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
      if (offset) gain.gain.setTargetAtTime(volume, audio.currentTime, SOFT);
      gain.connect(speakerOf(audio));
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
      // music fades out; a sound begun while the game is paused isn't heard at all
      const soft = currentTime === startedAt ? 0 : loop ? 4 * SOFT : SOFT;
      now.gain.setTargetAtTime(0, currentTime, soft);
      now.source.stop(currentTime + 5 * soft);
      now = null;
    };
    const place = () => (now ? (audio.currentTime - startedAt) % buffer.duration : offset);
    start();
    return {
      stop: halt,
      pause: () => {
        offset = place();
        halt();
      },
      resume: () => {
        if (!now) start();
      },
      volume: (value) => {
        volume = value;
        now?.gain.setTargetAtTime(value, audio.currentTime, SOFT);
      },
      place,
    };
  };
}
