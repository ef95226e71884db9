export interface DriverEntry {
  username: string;
  firstname: string;
  lastname: string;
  email: string;
  mobileNumber: string;
  /** The group of drivers to which this one belongs. */
  kessmorGroup: string;
}
