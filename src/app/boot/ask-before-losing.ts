import { inject } from '@angular/core';
import type { CanActivateChildFn } from '@angular/router';
import { LossQuestion } from '@app/core/view/loss-question.service';

/** For the routes of all screens. */
export const askBeforeLosing: CanActivateChildFn = () => inject(LossQuestion).mayNavigate();
