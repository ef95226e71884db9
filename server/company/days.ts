/** A day counted from today, so that the company's history never grows old: -7 was a week ago. */
export function daysFromToday(days: number, time = '09:00'): Date {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const day = new Date();
  day.setDate(day.getDate() + days);
  day.setHours(hours, minutes, 0, 0);
  return day;
}
