/** Tells the server for which item it counts what contents send from now on. */
export const REGISTRATION_PATH = '/sequencer/tracking/common/currentitem';
