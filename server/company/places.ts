/** Where people meet to learn. */
export interface Place {
  name: string;
  address: string;
  /**
   * A text, since a code can hold letters and a gap: 'BS1 4HR' in Bristol, '413 01' in Göteborg. A
   * number could hold neither, and would drop a zero in front.
   */
  postalcode: string;
  city: string;
}

export const HARBOURSIDE: Place = {
  name: 'Harlen Harbourside',
  address: '12 Quay Street',
  postalcode: 'BS1 4HR',
  city: 'Bristol',
};
export const BRIGGATE: Place = {
  name: 'Harlen Briggate',
  address: '80 Briggate',
  postalcode: 'LS1 6HR',
  city: 'Leeds',
};
export const HAGA: Place = {
  name: 'Harlen Haga',
  address: 'Haga Nygata 7',
  postalcode: '413 01',
  city: 'Göteborg',
};
export const WAREHOUSE: Place = {
  name: 'Harlen warehouse',
  address: 'Dock Road, gate 3',
  postalcode: 'BS11 9HR',
  city: 'Avonmouth',
};
