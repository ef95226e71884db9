import { boot } from '@app/core/boot/boot';

boot();
