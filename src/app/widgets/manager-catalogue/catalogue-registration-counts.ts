/** How many users have asked for something in the catalogue, by what came of it. */
export interface CatalogueRegistrationCounts {
  /** The part of the catalogue that the counts are about. */
  module: string;
  requested: number;
  waiting: number;
  approved: number;
  cancelled: number;
}
