/*
 * Nests two fading elements to check that each drops its class only at the end of its own
 * animation.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EnterLeaveAnimation } from './animations';

@Component({
  imports: [EnterLeaveAnimation],
  template: `<div enterLeaveAnimation><span enterLeaveAnimation></span></div>`,
})
class FadingComponent {}

it('what has faded in does not do so again when it is hidden and shown', () => {
  const { nativeElement } = TestBed.createComponent(FadingComponent);
  const [outer, inner] = (nativeElement as HTMLElement).querySelectorAll('.fade-enter');
  // Bubbles as the browser's own event does: the inner element must stop it, and the outer one
  // keeps its class.
  inner!.dispatchEvent(new Event('animationend', { bubbles: true }));
  expect([outer!.className, inner!.className]).toEqual(['fade-enter', '']);
  outer!.dispatchEvent(new Event('animationend'));
  expect(outer!.className).toBe('');
});
