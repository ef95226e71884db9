/*
 * Computes the inline style of a picture from its layer's size and scale mode. Letterboxing also
 * needs the picture's natural size, which the load event supplies, so the style is computed anew
 * once the picture has loaded.
 */
import { computed, Directive, inject, signal } from '@angular/core';
import { LayerHost } from '@app/player/page-data';

/** Fits a picture into its layer: whole and in the middle, stretched, or in its natural size. */
@Directive({
  selector: 'img[fittedPicture]',
  host: { '[style]': 'style()', '(load)': 'measure($event)' },
})
export class FittedPictureDirective {
  private readonly layer = inject(LayerHost).layer;
  /** Unknown until the picture has come. */
  private readonly naturalSize = signal({ width: 0, height: 0 });

  protected readonly style = computed(() => {
    const { width, height, scalemode = 'letterbox', roundedCorners } = this.layer();
    const corners = { 'border-radius': roundedCorners ? '8px' : undefined };
    if (scalemode === 'stretch') return { ...corners, width: '100%', height: '100%' };
    const natural = this.naturalSize();
    // Before loading, the size is 0 and would be divided by. Other scale modes end here too, with
    // the natural size.
    if (scalemode !== 'letterbox' || !natural.width || !natural.height) return corners;
    // The smaller ratio lets both sides fit: 800 by 600 in a layer of 400 by 200 gives 1/3, so 267
    // by 200.
    const scale = Math.min(width / natural.width, height / natural.height);
    return {
      ...corners,
      position: 'absolute',
      inset: '0',
      margin: 'auto',
      width: `${Math.round(natural.width * scale)}px`,
      height: `${Math.round(natural.height * scale)}px`,
    };
  });

  protected measure({ target }: Event): void {
    const { naturalWidth: width, naturalHeight: height } = target as HTMLImageElement;
    this.naturalSize.set({ width, height });
  }
}
