export type * from './news';
export { NewsV2Service } from './news-v2.service';
export * from './news.selectors';
