/*
 * Builds the records of the colleagues from short rows, so that usernames, roles and groups follow
 * one pattern. `driver` goes through `colleague` and adds what drivers have in common. Both are
 * function declarations, which are hoisted, so the list above them can call them while the module
 * loads.
 */
import { FRONT_END_2, MANAGER, type NewPerson } from './person.ts';

/** Everybody else: they can be found, led, registered and written to. */
export const colleagues: NewPerson[] = [
  // the head office
  colleague(110, 'Margaret', 'Harlen', 'Managing director', 10, undefined, [MANAGER]),
  colleague(111, 'Samuel', 'Oyelaran', 'Head of learning', 11, 110, [MANAGER]),
  colleague(112, 'Ingrid', 'Falk', 'Head of IT', 12, 110, [MANAGER]),
  colleague(117, 'Beatriz', 'Amaral', 'Trainer', 11, 111),
  colleague(118, 'Callum', 'Dunmore', 'Developer', 12, 112),

  // the shops
  colleague(113, 'Joanna', 'Petrie', 'Shop manager', 22, 103, [MANAGER]),
  colleague(114, 'Declan', 'Moriarty', 'Shop manager', 23, 103, [MANAGER]),
  colleague(115, 'Karin', 'Sjöholm', 'Shop manager', 24, 103, [MANAGER]),
  colleague(119, 'Aisha', 'Rahimi', 'Shop assistant', 21, 103),
  colleague(120, 'Ben', 'Thackeray', 'Shop assistant', 21, 103),
  colleague(121, 'Chloe', 'Everard', 'Visual merchandiser', 21, 103),
  colleague(122, 'Ravi', 'Menon', 'Shop assistant', 22, 113),
  colleague(123, 'Siobhán', 'Kinsella', 'Shop assistant', 23, 114),
  colleague(124, 'Nils', 'Hedlund', 'Shop assistant', 24, 115),

  // the goods, and how they get there
  colleague(116, 'George', 'Anstey', 'Head of logistics', 30, 110, [MANAGER]),
  colleague(125, 'Wanda', 'Kowalczyk', 'Warehouse worker', 31, 116),
  driver(126, 'Yusuf', 'Demir', 33, '+44 7700 900126'),
  driver(131, 'Morag', 'Sinclair', 33, '+44 7700 900131'),
  driver(132, 'Elias', 'Wikström', 34, '+46 70 174 06 32'),
];

/**
 * `manager` is the id of another person, and undefined for whoever leads them all. `roles` holds
 * only what comes on top of `FRONT_END_2`.
 */
function colleague(
  id: number,
  firstname: string,
  lastname: string,
  jobTitle: string,
  department: number,
  manager: number | undefined,
  roles: string[] = [],
): NewPerson {
  // NFD splits an accented letter into its base and a mark, and the pattern then drops the mark:
  // "Siobhán.Kinsella" ends as "siobhan.kinsella". Spaces, hyphens and letters that don't
  // decompose, such as "ø", vanish altogether. Usernames must stay unique afterwards.
  const plain = `${firstname}.${lastname}`.normalize('NFD').replace(/[^\w.]/g, '');
  return {
    id,
    username: plain.toLowerCase(),
    firstname,
    lastname,
    manager,
    roles: [FRONT_END_2, ...roles],
    groups: [department],
    work: { jobTitle },
  };
}

function driver(
  id: number,
  firstname: string,
  lastname: string,
  group: number,
  phone: string,
): NewPerson {
  // Every driver reports to 116, the head of logistics.
  const person = colleague(id, firstname, lastname, 'Driver', group, 116);
  // Spreading `work` again keeps the job title; a bare `{ phone }` would replace the whole object.
  return { ...person, work: { ...person.work, phone } };
}
