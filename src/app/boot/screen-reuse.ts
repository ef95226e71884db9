import { type ActivatedRouteSnapshot, BaseRouteReuseStrategy } from '@angular/router';

/**
 * Lets a screen with several addresses stay while the user moves between them. Their routes carry the
 * same name in `data.screen`.
 */
export class ScreenReuse extends BaseRouteReuseStrategy {
  override shouldReuseRoute(next: ActivatedRouteSnapshot, shown: ActivatedRouteSnapshot): boolean {
    const screen: unknown = next.data['screen'];
    return (
      super.shouldReuseRoute(next, shown) ||
      (screen !== undefined && screen === shown.data['screen'])
    );
  }
}
