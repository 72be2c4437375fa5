const listeners: (() => boolean)[] = [];

/**
 * Escape and the browser's back button take the place of the phone's back button. The last listener added is
 * asked first, and one that answers true ends it. Gives the function that stops listening.
 */
export function onBack(listener: () => boolean) {
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.lastIndexOf(listener), 1);
  };
}

/** Leaves the page, but only after its back button: Escape closes no page. */
export function exitApp() {
  if (isGoingBack) history.go(-(depth + 1));
}

// An open modal closes itself on the released Escape and keeps it from getting here. Escape pressed while a Chinese
// input method is composing belongs to the input method.
let isArmed = false;
window.addEventListener('keydown', event => {
  if (event.key === 'Escape') isArmed = !event.isComposing && event.keyCode !== 229 && !event.defaultPrevented;
});
window.addEventListener('keyup', event => {
  if (event.key !== 'Escape' || !isArmed) return;
  isArmed = false;
  [...listeners].reverse().some(listener => listener());
});

/**
 * The browser goes back within the page as long as entries of ours lie behind the current one. It skips those made
 * without a touch of the person, so each touch puts back what was used up.
 */
const DEPTH = 10;
let depth: number = history.state?.depth ?? 0;
let isGoingBack = false;

window.addEventListener(
  'click',
  () => {
    while (depth < DEPTH) history.pushState({ depth: ++depth }, '');
  },
  true,
);

window.addEventListener('popstate', ({ state }) => {
  const wentBack = (state?.depth ?? 0) < depth;
  depth = state?.depth ?? 0;
  if (!wentBack) return;
  isArmed = isGoingBack = true;
  // Sent to where the keyboard is, so that an open window takes it first.
  (document.activeElement ?? document.body).dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  isGoingBack = false;
});
