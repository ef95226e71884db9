/** A group of people whom the manager may see. */
export interface ManagedGroup {
  id: number;
  title: string;
  /** Those in its subgroups included. */
  deepusercount: number;
}
