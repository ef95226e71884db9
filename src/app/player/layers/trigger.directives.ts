import { Directive } from '@angular/core';

// Stubs until the layers stand. Both take the layer and its triggers from the LayerHost.

/** Lets what it sits on start the page's triggers. */
@Directive({ selector: '[vl-authoring-trigger-action]' })
export class AuthoringTriggerActionDirective {}

/** Lets the layer follow the page's triggers. */
@Directive({ selector: '[vl-authoring-trigger-event]' })
export class AuthoringTriggerEventDirective {}
