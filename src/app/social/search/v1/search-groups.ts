import type { SearchResult } from '../search-result';

/** The hits of one kind. What the catalogue offers stands beside the rest of its kind. */
export interface SearchGroup {
  type: string;
  name: string;
  hits: SearchResult[];
}

export function groupHits(results: readonly SearchResult[]): SearchGroup[] {
  const groups = new Map<string, SearchGroup>();
  for (const hit of results) {
    const isOffer = hit.type === 'CATALOGUE';
    const type = (isOffer && hit.wrappedType) || hit.type;
    const name = (isOffer && hit.wrappedTypeName) || hit.typeName;
    groups.set(type, { type, name, hits: [...(groups.get(type)?.hits ?? []), hit] });
  }
  return [...groups.values()];
}
