import { Component } from '@angular/core';

/** What the catalogue offers, to be added at once or to be asked for. */
@Component({ template: '' })
export class CourseCatalogItemReadmoreComponent {}
