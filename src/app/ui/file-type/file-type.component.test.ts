/*
 * Checks which icon element is drawn for an extension or a file name, and that it's the only one.
 */
import { TestBed } from '@angular/core/testing';
import { FileTypeComponent } from './file-type.component';

// Only the part after the last dot counts, and case matters: "Report.PDF" isn't known.
it.each([
  ['slides.pptx', 'ppt'],
  ['pdf', 'pdf'],
  ['Report.PDF', 'unknown'],
  ['archive.tar.gz', 'unknown'],
  ['', 'url'],
  ['notes.', 'url'],
  [undefined, 'unknown'],
])('shows the file %o as: %s', async (extension, kind) => {
  const view = TestBed.createComponent(FileTypeComponent);
  view.componentRef.setInput('extension', extension);
  await view.whenStable();
  const icons = [...(view.nativeElement as HTMLElement).querySelectorAll('.file-entry-icon')];
  expect(icons.map(({ localName }) => localName)).toEqual([`vl-file-type-icon-${kind}`]);
});
