/**
 * Swipes and pans in any direction or in one, and pinches. Pans and pinches report each movement;
 * with "start" or "end" in their name only the first or the last one.
 */
export const GESTURE = /^(swipe|pan|pinch)(start|end|left|right|up|down)?$/;
