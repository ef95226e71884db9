/**
 * Turns centiseconds into an ISO 8601 duration, taking the largest unit first and passing on the
 * rest.
 */
const UNITS: [letter: string, centiseconds: number][] = [
  ['Y', 3_155_760_000],
  ['M', 262_980_000],
  ['D', 8_640_000],
  ['H', 360_000],
  ['M', 6_000],
];

/** A time span as SCORM 2004 writes it, such as "PT1H1M40.5S". A year has 365.25 days. */
export function centisecsToISODuration(centiseconds: number, isWithoutMonths = false): string {
  // Negative spans count as zero, which ends as "PT0H0M0S".
  let rest = Math.max(centiseconds, 0);
  const parts = UNITS.map(([letter, size], index) => {
    // Skips years and months: 262,980,000 gives "P1M", or "P30DT10H30M" without them.
    const count = isWithoutMonths && index < 2 ? 0 : Math.floor(rest / size);
    rest -= count * size;
    return count > 0 ? `${count}${letter}` : '';
  });
  const date = parts.slice(0, 3).join('');
  const time = parts.slice(3).join('') + (rest > 0 ? `${Math.round(rest) / 100}S` : '');
  return date || time ? `P${date}${time && `T${time}`}` : 'PT0H0M0S';
}
