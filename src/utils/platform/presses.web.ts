// Makes presses in a browser what they are on phones.

// Pressing a control leaves the focus in the text field. If the field were left first, its error could appear or go and
// move the control away before the press has ended.
document.addEventListener('mousedown', event => {
  const isControl = event.target instanceof Element && event.target.closest('[tabindex="0"]');
  if (isControl && document.activeElement?.matches('input, textarea')) event.preventDefault();
});

// Links open by the keyboard as well, and what can be chosen takes the space bar, which would else scroll the page. What
// draws them leaves both to elements that are links or choices by themselves.
const pressed: Record<string, string> = {
  Enter: '[role="link"]',
  ' ': '[role="radio"], [role="checkbox"], [role="switch"], [role="tab"]',
};
document.addEventListener(
  'keydown',
  event => {
    const { key, repeat, target } = event;
    if (!(key in pressed) || !(target instanceof HTMLDivElement) || !target.matches(pressed[key])) return;
    event.preventDefault();
    if (!repeat) target.click();
  },
  true,
);

// The arrow keys lead from tab to tab, round about.
const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };
document.addEventListener('keydown', event => {
  const { key, target } = event;
  if (!(key in steps) || !(target instanceof HTMLElement) || !target.matches('[role="tab"]')) return;
  const tabs = Array.from(target.closest('[role="tablist"]')?.querySelectorAll<HTMLElement>('[role="tab"]') ?? []);
  const next = tabs.at((tabs.indexOf(target) + steps[key]) % tabs.length);
  if (!next) return;
  event.preventDefault();
  next.focus();
});

// A control that goes as it is pressed by the keyboard, such as "Send", leaves the focus to the text field beside it.
document.addEventListener(
  'click',
  ({ detail, target }) => {
    const field = target instanceof Element && target.parentElement?.querySelector<HTMLElement>('input, textarea');
    if (!field || detail > 0) return;
    setTimeout(() => {
      if (!target.isConnected && document.activeElement === document.body) field.focus();
    });
  },
  true,
);

// The end of a drag is no press.
let start = { x: 0, y: 0 };
document.addEventListener(
  'pointerdown',
  event => {
    start = { x: event.clientX, y: event.clientY };
  },
  true,
);
document.addEventListener(
  'click',
  event => {
    // A click from the keyboard or a screen reader has no place.
    const isAtPlace = event.detail > 0;
    if (isAtPlace && Math.hypot(event.clientX - start.x, event.clientY - start.y) > 5) event.stopPropagation();
  },
  true,
);

export {};
