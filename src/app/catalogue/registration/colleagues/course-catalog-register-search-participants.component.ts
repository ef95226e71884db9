import { Component } from '@angular/core';

/** Finds colleagues, on a page of its own. */
@Component({ template: '' })
export class CourseCatalogRegisterSearchParticipantsComponent {}
