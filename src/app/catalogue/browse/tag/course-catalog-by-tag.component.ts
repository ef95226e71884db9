import { Component } from '@angular/core';

/** Everything that the catalogue has on one subject. */
@Component({ template: '' })
export class CourseCatalogByTagComponent {}
