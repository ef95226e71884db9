import { Pipe, type PipeTransform } from '@angular/core';
import { StatusPipe } from '../../data';

/** The style classes of a status among the filters. One without a colour looks like any other filter. */
@Pipe({ name: 'activitieslistfilterstatus' })
export class ActivitiesListFilterStatusPipe extends StatusPipe implements PipeTransform {
  override transform(status: string | null | undefined): string {
    const style = super.transform(status);
    return style === 'vl-status' ? style : `vl-activitieslistfilter-status ${style}`;
  }
}
