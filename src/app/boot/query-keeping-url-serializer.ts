import { DefaultUrlSerializer, type UrlTree } from '@angular/router';

/** Keeps the query part of a route that is navigated to as one text. */
export class QueryKeepingUrlSerializer extends DefaultUrlSerializer {
  override serialize(tree: UrlTree): string {
    return super.serialize(tree).replaceAll('%3F', '?').replaceAll('%3D', '=');
  }
}
