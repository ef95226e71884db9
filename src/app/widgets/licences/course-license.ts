/** What a company has got by one purchase: so many licences for one product. */
export interface CourseLicense {
  id: number;
  /** The product's name, which may hold markup. */
  product: string;
  /** How many are given to users, and how many are free. */
  assigned: number;
  unassigned: number;
  effectiveDateFormatted: string;
  createdDateFormatted: string;
}

export interface LicenseProduct {
  id: number;
  title: string;
}

/** A licence that somebody has. */
export interface LicenseAssignment {
  id: number;
  /** The product's name, which may hold markup. */
  product: string;
  username: string;
  firstname: string;
  lastname: string;
  assignedDateFormatted: string;
}
