import sampleBlocks from './sample-blocks.worklet.js' with { loader: 'file' };

/**
 * Hands over what the microphone hears, in blocks of 16384 samples, until the signal ends it. Rejects
 * when there is no microphone to listen to.
 */
export async function listenToMicrophone(
  signal: AbortSignal,
  onBlock: (samples: Float32Array, sampleRate: number) => void,
): Promise<void> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true, video: false });
  const context = new AudioContext();
  const release = () => {
    for (const track of stream.getTracks()) track.stop();
    void context.close();
  };
  // The user may have given up before the browser let the app listen.
  if (signal.aborted) return release();
  signal.addEventListener('abort', release);
  await context.audioWorklet.addModule(sampleBlocks);
  if (signal.aborted) return;
  const blocks = new AudioWorkletNode(context, 'sample-blocks', {
    channelCount: 1,
    channelCountMode: 'explicit',
  });
  blocks.port.onmessage = ({ data }: MessageEvent<Float32Array>) =>
    onBlock(data, context.sampleRate);
  // The browser only runs what leads to the speakers. Nothing is heard there.
  context.createMediaStreamSource(stream).connect(blocks).connect(context.destination);
}
