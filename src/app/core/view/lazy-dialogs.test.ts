/*
 * Opens a tiny component by name through `LazyDialogs` and counts its elements in the document.
 * `open` settles only when the dialog is closed or fails, so the tests wait for the element to
 * appear instead of awaiting a dialog that stays open.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LazyDialogs } from './lazy-dialogs';

@Component({ selector: 'vl-question', template: 'Question' })
class Question {}

describe('LazyDialogs', () => {
  const shown = () => document.querySelectorAll('vl-question').length;

  it('shows a dialog once at a time', async () => {
    const dialogs = TestBed.inject(LazyDialogs);
    const first = dialogs.open('question', async () => Question);
    expect(await dialogs.open('question', async () => Question)).toBeUndefined();
    await vi.waitFor(() => expect(shown()).toBe(1));

    dialogs.close('question');
    // Resolves after the first dialog has closed, so the one counted next is the new one.
    await first;
    void dialogs.open('question', async () => Question);
    await vi.waitFor(() => expect(shown()).toBe(1));
  });

  it('never shows what was closed while it was being fetched', async () => {
    const dialogs = TestBed.inject(LazyDialogs);
    const closed = dialogs.open('question', async () => Question);
    // Comes before the loader's promise has been taken up: the name is gone by then, and `open`
    // returns without showing anything.
    dialogs.close('question');
    await closed;
    expect(shown()).toBe(0);
  });

  it('can open a dialog whose code could not be fetched at first', async () => {
    const dialogs = TestBed.inject(LazyDialogs);
    // `open` logs the failure and frees the name, so this resolves instead of throwing.
    await dialogs.open('question', () => Promise.reject(new Error('offline')));
    void dialogs.open('question', async () => Question);
    await vi.waitFor(() => expect(shown()).toBe(1));
  });
});
