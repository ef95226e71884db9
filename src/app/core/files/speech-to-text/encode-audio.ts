/**
 * Writes a header of fixed length and behind it the samples as 16-bit integers, with the lowest
 * byte of each number first.
 */
const HEADER_LENGTH = 44;
const BYTES_PER_SAMPLE = 2;

/** A complete WAVE file of one channel, from samples between -1 and 1. */
export function encodeAudio(samples: Float32Array, sampleRate: number): ArrayBuffer {
  const dataLength = samples.length * BYTES_PER_SAMPLE;
  const file = new DataView(new ArrayBuffer(HEADER_LENGTH + dataLength));
  const text = (offset: number, characters: string) =>
    [...characters].forEach((one, index) => file.setUint8(offset + index, one.charCodeAt(0)));

  text(0, 'RIFF');
  // This size leaves out the first eight bytes, which are the mark and the field itself: five
  // samples give 36 + 10 = 46.
  file.setUint32(4, HEADER_LENGTH - 8 + dataLength, true);
  text(8, 'WAVEfmt ');
  file.setUint32(16, 16, true);
  file.setUint16(20, 1, true); // linear PCM
  file.setUint16(22, 1, true); // channels
  file.setUint32(24, sampleRate, true);
  file.setUint32(28, sampleRate * BYTES_PER_SAMPLE, true);
  file.setUint16(32, BYTES_PER_SAMPLE, true);
  file.setUint16(34, BYTES_PER_SAMPLE * 8, true);
  text(36, 'data');
  file.setUint32(40, dataLength, true);

  samples.forEach((sample, index) => {
    // Without the limits, setInt16 would wrap a sample that is too loud round to the opposite
    // sign. The negative side reaches one step further, hence two factors.
    const value = Math.max(-1, Math.min(1, sample)) * (sample < 0 ? 32768 : 32767);
    file.setInt16(HEADER_LENGTH + index * BYTES_PER_SAMPLE, value, true);
  });
  return file.buffer;
}
