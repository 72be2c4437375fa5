import CanvasKitInit from 'canvaskit-wasm/bin/full/canvaskit';
import { Asset } from 'expo-asset';

const { uri } = Asset.fromModule(require('canvaskit-wasm/bin/full/canvaskit.wasm'));
let loading: Promise<void> | undefined;

/** Fetches the drawing engine, eight megabytes, once. After a failure the next call tries again. */
export const loadSkia = () => loading ??= CanvasKitInit({ locateFile: () => uri }).then(
  engine => { Object.assign(globalThis, { CanvasKit: engine }); },
  failure => {
    loading = undefined;
    throw failure;
  },
);
