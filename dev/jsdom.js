// What the browser of the tests lacks: it knows dialogs, but not how to open and close them, and lays nothing out.
if (globalThis.HTMLDialogElement)
  Object.assign(HTMLDialogElement.prototype, {
    showModal() {
      this.open = true;
    },
    close() {
      this.open = false;
    },
  });
globalThis.matchMedia ??= () => ({ matches: false, addListener() {}, removeListener() {} });
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
if (globalThis.crypto && !crypto.subtle)
  Object.defineProperty(crypto, 'subtle', { value: require('node:crypto').webcrypto.subtle });
