/*
 * Turns an extension or file name into a kind, and the kind into one of ten icon elements. The
 * template spells out each element, since the icon reads its own tag name to know what to draw.
 */
import { Component, computed, input } from '@angular/core';
import { FileTypeIconComponent } from './file-type-icon.component';

/**
 * Each key needs a case of the same name in the template, or its files get the unknown icon. The
 * extensions are compared as they stand, so they are in lower case and without a dot.
 */
const KINDS = {
  audio: ['mp3', 'm4a', 'wav'],
  doc: ['doc', 'docx'],
  img: ['png', 'jpg'],
  pdf: ['pdf'],
  ppt: ['ppt', 'pptx'],
  url: [''],
  video: ['mp4', 'm4v', 'mov'],
  xls: ['xls', 'xlsx'],
  zip: ['zip'],
};

/** The picture that fits a file. */
@Component({
  selector: 'vl-file-type',
  imports: [FileTypeIconComponent],
  template: `
    @switch (kind()) {
      @case ('audio') {
        <vl-file-type-icon-audio class="file-entry-icon" />
      }
      @case ('doc') {
        <vl-file-type-icon-doc class="file-entry-icon" />
      }
      @case ('img') {
        <vl-file-type-icon-img class="file-entry-icon" />
      }
      @case ('pdf') {
        <vl-file-type-icon-pdf class="file-entry-icon" />
      }
      @case ('ppt') {
        <vl-file-type-icon-ppt class="file-entry-icon" />
      }
      @case ('url') {
        <vl-file-type-icon-url class="file-entry-icon" />
      }
      @case ('video') {
        <vl-file-type-icon-video class="file-entry-icon" />
      }
      @case ('xls') {
        <vl-file-type-icon-xls class="file-entry-icon" />
      }
      @case ('zip') {
        <vl-file-type-icon-zip class="file-entry-icon" />
      }
      @default {
        <vl-file-type-icon-unknown class="file-entry-icon" />
      }
    }
  `,
  // As high as its drawing, not as a line of text
  styles: ':host { display: flex }',
})
export class FileTypeComponent {
  /** Such as "pdf", or a whole file name. The empty text stands for a link. */
  readonly extension = input<string | null>();

  /**
   * "slides.pptx" gives "pptx" and so "ppt", while "pdf" has no dot and is taken whole. Null and
   * undefined match no list, so the kind is undefined and the template falls to its default.
   */
  protected readonly kind = computed(() => {
    const extension = this.extension()?.split('.').at(-1);
    return Object.entries(KINDS).find(([, extensions]) => extensions.includes(extension!))?.[0];
  });
}
