import { DestroyRef, DOCUMENT, inject, provideEnvironmentInitializer } from '@angular/core';

/** The buttons of front end 1, and the labels in those of the kit. */
const LABELS = '.btn, [data-label]';

/** A text that hasn't come by then may never come, and the button may be the only way on. */
const PATIENCE = 5000;

/**
 * Keeps buttons out of sight until they say what they do: their texts come from the server, after the
 * buttons themselves.
 */
export const hideNamelessButtons = () =>
  provideEnvironmentInitializer(() => {
    const waiting = new WeakSet<Element>();

    const check = (label: Element): void => {
      const button = label.closest('button') ?? label;
      const isNameless =
        !label.childElementCount && !label.textContent.trim() && !button.getAttribute('aria-label');
      if (isNameless && !waiting.has(label)) {
        waiting.add(label);
        button.classList.add('nameless');
        setTimeout(() => button.classList.remove('nameless'), PATIENCE);
      } else if (!isNameless) {
        button.classList.remove('nameless');
      }
    };

    const observer = new MutationObserver((changes) => {
      for (const { target, addedNodes } of changes) {
        const label = (target instanceof Element ? target : target.parentElement)?.closest(LABELS);
        if (label) check(label);
        for (const node of addedNodes) {
          if (!(node instanceof Element)) continue;
          if (node.matches(LABELS)) check(node);
          node.querySelectorAll(LABELS).forEach(check);
        }
      }
    });
    observer.observe(inject(DOCUMENT).body, {
      childList: true,
      characterData: true,
      subtree: true,
    });
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  });
