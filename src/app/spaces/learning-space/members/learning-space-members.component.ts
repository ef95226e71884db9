import { Component } from '@angular/core';

/** A stub: everybody in the space. */
@Component({ selector: 'vl-learningspacev2-members', template: '' })
export class LearningSpaceMembersComponent {}
