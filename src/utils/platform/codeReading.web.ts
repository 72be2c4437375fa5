import { Asset } from 'expo-asset';
import { setZXingModuleOverrides } from 'barcode-detector';

// Browsers that can't read codes would fetch the part that does from a public network.
const { uri } = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm'));
setZXingModuleOverrides({ locateFile: () => uri });
