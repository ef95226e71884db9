export interface SupplierLink {
  /** It may be HTML. */
  title: string;
  /** Outside the platform. */
  link: string;
  /** A picture's path below "/vfs/"; empty when there is none. */
  thumbnail: string;
}
