export type * from './activity';
