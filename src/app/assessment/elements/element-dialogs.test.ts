/*
 * Opens a dialog from a bare component and checks when the page is told to pause and to go on. The
 * timeline is an object that only says whether it plays, and the events are collected in `heard`
 * in their order.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatDialogClose } from '@angular/material/dialog';
import { EventsService } from '@app/core/events/events.service';
import { AuthoringAnimationService } from '@app/player/timeline';
import { dialogTexts } from '@testing/dialogs';
import { press } from '@testing/page';
import { elementDialogs } from './element-dialogs';

@Component({
  imports: [MatDialogClose],
  template: '<button type="button" mat-dialog-close="taken">Take</button>',
})
class DialogComponent {}

@Component({ template: '' })
class ElementComponent {
  /**
   * A field initializer is a place where `inject` works, and it ties the dialogs to this
   * component's life.
   */
  readonly open = elementDialogs();
}

describe('A dialog of an element', () => {
  const heard: string[] = [];

  function open(isPlaying: boolean) {
    // The list is shared by all rounds, so each starts with an empty one.
    heard.length = 0;
    TestBed.configureTestingModule({
      providers: [{ provide: AuthoringAnimationService, useValue: { isPlaying } }],
    });
    const events = TestBed.inject(EventsService);
    events.on('playbackShouldPause', () => heard.push('pause'));
    events.on('playbackShouldResume', () => heard.push('resume'));
    const element = TestBed.createComponent(ElementComponent);
    return { element, result: element.componentInstance.open<string>(DialogComponent, {}) };
  }

  it('lets the page go on only when it has stopped it', async () => {
    for (const isPlaying of [true, false]) {
      const { result } = open(isPlaying);
      await press('Take');
      await expect(result).resolves.toBe('taken');
      // The pause is sent in both rounds, but the page goes on only if it was playing when the
      // dialog opened.
      expect(heard).toEqual(isPlaying ? ['pause', 'resume'] : ['pause']);
      TestBed.resetTestingModule();
    }
  });

  it('closes with its element', async () => {
    const { element, result } = open(true);
    expect(dialogTexts()).toHaveLength(1);
    element.destroy();
    await expect(result).resolves.toBeUndefined();
    // No resume follows, although the page was playing, since the element is gone.
    expect(heard).toEqual(['pause']);
  });
});
