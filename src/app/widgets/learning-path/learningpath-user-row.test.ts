/*
 * Checks `sortRows` one column at a time: a case gives the values as they arrive and as "desc" has
 * to return them, and "asc" has to be the exact reverse.
 */
import {
  type LearningpathColumn,
  type LearningpathUserRow,
  sortRows,
} from './learningpath-user-row';

it.each<[LearningpathColumn, unknown[], unknown[]]>([
  // What awaits the manager comes first.
  [
    'action',
    ['', 'UNREVIEWED', 'ONTHEJOB-FAILED', 'ONTHEJOB'],
    ['ONTHEJOB', 'ONTHEJOB-FAILED', 'UNREVIEWED', ''],
  ],
  ['progress', [100, 0, 9, 20], [0, 9, 20, 100]],
  ['lastmodified', ['5 March', '', '1 March'], ['', '1 March', '5 March']],
  ['step', ['10', 'Sell', 'UNDEFINED', '9', 'Arrive'], ['9', '10', 'Arrive', 'Sell', 'UNDEFINED']],
])('sorts by %s, "asc" from the largest on', (column, values, sorted) => {
  // One field is enough, since `sortRows` reads no other than that of its column.
  const rows = values.map((value) => ({ [column]: value }) as unknown as LearningpathUserRow);
  const order = (direction: 'asc' | 'desc') =>
    sortRows(rows, column, direction).map((row) => row[column]);
  expect(order('desc')).toEqual(sorted);
  // Holds because no case has equal values. Equal ones would keep their order in both directions.
  expect(order('asc')).toEqual(sorted.toReversed());
});
