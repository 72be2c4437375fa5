import { Asset } from 'expo-asset';

const { uri } = Asset.fromModule(require('canvaskit-wasm/bin/full/canvaskit.wasm'));
let loading: Promise<void> | undefined;

/** Fetches the drawing engine, eight megabytes, once. After a failure the next call tries again. */
export const loadSkia = () =>
  (loading ??= fetchEngine().catch(failure => {
    loading = undefined;
    throw failure;
  }));

async function fetchEngine() {
  if (!document.createElement('canvas').getContext('webgl2')) throw new Error('This browser draws no such graphics.');
  const { default: start } = await import('canvaskit-wasm/bin/full/canvaskit');
  Object.assign(globalThis, { CanvasKit: await start({ locateFile: () => uri }) });
}
