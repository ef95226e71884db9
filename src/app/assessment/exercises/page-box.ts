import type { Bounds } from '@app/core/device/device-discovery.service';
import type { Point } from './hotspot-pins';

/**
 * Where something on the page stands, in the page's own pixels, from the corner of the window. What the
 * style `zoom` draws, Safari measures in these already, and other browsers in those of the window.
 */
export function pageBoxOf(element: Element): Point & Bounds {
  const { left, top, width, height } = element.getBoundingClientRect();
  const page = element.closest<HTMLElement>('#coursecontents');
  const pixel = page ? page.getBoundingClientRect().width / page.offsetWidth : 1;
  return { x: left / pixel, y: top / pixel, width: width / pixel, height: height / pixel };
}
