/*
 * Hands over to boot, which is called once at load.
 */
import { boot } from '@app/boot/boot';

boot();
