import { listOf, withTexts } from '@app/core/server/answers';
import type { CourseOrder } from './course-order';

/** The orders in an answer to customers and trainers. */
export const toOrders = (answer: CourseOrder[] | null): CourseOrder[] =>
  listOf(answer).map((order) =>
    withTexts(order, 'title', 'dateStartFormatted', 'dateEndFormatted'),
  );
