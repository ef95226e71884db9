import { Component } from '@angular/core';

/** Where people look for something to learn: a row of tiles for each subject. */
@Component({ template: '' })
export class CourseCatalogHomeComponent {}
