/* global AudioWorkletProcessor, registerProcessor */

/** Gathers what the microphone hears into blocks that are worth sending. */
class SampleBlocks extends AudioWorkletProcessor {
  block = new Float32Array(16384);
  length = 0;

  process([[samples]]) {
    if (samples) {
      this.block.set(samples, this.length);
      this.length += samples.length;
    }
    if (this.length === this.block.length) {
      this.port.postMessage(this.block);
      this.length = 0;
    }
    return true;
  }
}

registerProcessor('sample-blocks', SampleBlocks);
