import type { Wording } from '../core/texts.ts';

export interface Group {
  id: number;
  title: Wording;
  /** The id of the group that this one is a part of. */
  parent?: number;
  /** People join and leave it as they like. All other groups are the company's departments. */
  open?: true;
}

export const SHOPS: Group = { id: 20, parent: 1, title: ['Shops', 'Butiker'] };

export const DRIVERS: Group = { id: 32, parent: 30, title: ['Drivers', 'Förare'] };

export const groups: Group[] = [
  { id: 1, title: ['Harlen', 'Harlen'] },

  { id: 10, parent: 1, title: ['Head office', 'Huvudkontoret'] },
  { id: 11, parent: 10, title: ['People and learning', 'Personal och lärande'] },
  { id: 12, parent: 10, title: ['IT', 'IT'] },

  SHOPS,
  { id: 21, parent: 20, title: ['Bristol, Harbourside', 'Bristol, Harbourside'] },
  { id: 22, parent: 20, title: ['Leeds, Briggate', 'Leeds, Briggate'] },
  { id: 23, parent: 20, title: ['Galway, Shop Street', 'Galway, Shop Street'] },
  { id: 24, parent: 20, title: ['Göteborg, Haga Nygata', 'Göteborg, Haga Nygata'] },

  { id: 30, parent: 1, title: ['Logistics', 'Logistik'] },
  { id: 31, parent: 30, title: ['Warehouse', 'Lager'] },
  DRIVERS,
  { id: 33, parent: 32, title: ['Drivers, Britain', 'Förare, Storbritannien'] },
  { id: 34, parent: 32, title: ['Drivers, Sweden', 'Förare, Sverige'] },

  { id: 91, open: true, title: ['Staff council', 'Personalråd'] },
  { id: 92, open: true, title: ['Choir', 'Kör'] },
  { id: 93, open: true, title: ['Running club', 'Löpargrupp'] },
];

export const subgroupsOf = (group: Group): Group[] =>
  groups.filter(({ parent }) => parent === group.id);

/** The group itself, and all that it's made of. */
export const withSubgroups = (group: Group): Group[] => [
  group,
  ...subgroupsOf(group).flatMap(withSubgroups),
];
