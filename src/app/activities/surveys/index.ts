export { SurveylistComponent } from './surveylist.component';
