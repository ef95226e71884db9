import { type ActivatedRouteSnapshot, BaseRouteReuseStrategy } from '@angular/router';

/**
 * Lets a screen with several addresses stay while the user moves between them. Their routes carry the
 * same name in `data.screen`. With `data.isAnew`, a screen begins anew for each address.
 */
export class ScreenReuse extends BaseRouteReuseStrategy {
  override shouldReuseRoute(next: ActivatedRouteSnapshot, shown: ActivatedRouteSnapshot): boolean {
    const screen: unknown = next.data['screen'];
    if (next.data['isAnew'] && addressOf(next) !== addressOf(shown)) return false;
    return (
      super.shouldReuseRoute(next, shown) ||
      (screen !== undefined && screen === shown.data['screen'])
    );
  }
}

const addressOf = ({ params, queryParams }: ActivatedRouteSnapshot) =>
  JSON.stringify([params, queryParams]);
