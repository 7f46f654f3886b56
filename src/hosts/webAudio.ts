import { guarded } from '#engine';
import type { SoundOutput } from '#engine/host/Host';

/** What the compressor adds to quiet sounds, taken off again. */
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

const speakers = new WeakMap<AudioContext, AudioNode>();
/** All sounds go through one compressor, where there is one: many at a time get no louder than the speaker can play. */
function speakerOf(audio: AudioContext): AudioNode {
  let speaker = speakers.get(audio);
  if (!speaker) speakers.set(audio, (speaker = guarded('compressor', () => compressor(audio)) ?? audio.destination));
  return speaker;
}

/** Plays samples through Web Audio, whoever made the context. */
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

  return (samples, rate, { loop, volume }, ended) => {
    const audio = context();
    const gain = audio.createGain();
    gain.gain.value = volume;
    gain.connect(speakerOf(audio));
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
  };
}
