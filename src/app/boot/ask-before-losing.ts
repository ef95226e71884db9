import { inject, injectAsync } from '@angular/core';
import type { CanActivateChildFn } from '@angular/router';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';

/** For the routes of all screens. The question's code comes when there is something to lose. */
export const askBeforeLosing: CanActivateChildFn = async () => {
  if (!inject(TypedTexts).areThereAny()) return true;
  const question = injectAsync(() =>
    import('@app/core/view/loss-question.service').then((file) => file.LossQuestion),
  );
  return (await question()).mayNavigate();
};
