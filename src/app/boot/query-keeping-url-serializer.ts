import { DefaultUrlSerializer, type UrlTree } from '@angular/router';

/**
 * Keeps the query part of a route that is navigated to as one text. What the user searches for may
 * have a question mark of its own.
 */
export class QueryKeepingUrlSerializer extends DefaultUrlSerializer {
  override serialize(tree: UrlTree): string {
    const url = super.serialize(tree);
    if (url.startsWith('/search/')) return url;
    return url.replaceAll('%3F', '?').replaceAll('%3D', '=');
  }
}
