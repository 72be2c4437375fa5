// What the browser of the tests lacks: it knows dialogs, but not how to open them, and lays nothing out.
if (globalThis.HTMLDialogElement)
  HTMLDialogElement.prototype.showModal = function showModal() {
    this.open = true;
  };
globalThis.matchMedia ??= () => ({ matches: false, addListener() {}, removeListener() {} });
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
if (globalThis.crypto && !crypto.subtle)
  Object.defineProperty(crypto, 'subtle', { value: require('node:crypto').webcrypto.subtle });
