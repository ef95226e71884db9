export { ActivityTileComponent, type TileMark } from './activity-tile.component';
