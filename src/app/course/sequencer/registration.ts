/** Tells the server for which item it counts what contents send from now on. */
export const REGISTRATION_PATH = '/sequencer/tracking/common/currentitem';

/** In milliseconds. In a longer pause, the learner may have opened another item at another device. */
export const SHORT_PAUSE = 2_000;
