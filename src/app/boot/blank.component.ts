import { Component } from '@angular/core';

/**
 * An empty screen: shown until the first screen is chosen, and passed through by screens that build
 * themselves anew.
 */
@Component({ selector: 'vl-blank', template: '<div></div>' })
export class BlankComponent {}
