import { Component } from '@angular/core';

/** A stub: the folders of the space. */
@Component({ selector: 'vl-learningspacev2-files', template: '' })
export class LearningSpaceFilesComponent {}
