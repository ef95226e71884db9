import { createAction } from '@ngrx/store';

export const NavigationActions = { NAVIGATE_TO_FRONT: '[Nav.] To Front' } as const;

/** Opens the front page that the server names for the user. */
export const navigateToFront = createAction(NavigationActions.NAVIGATE_TO_FRONT);
