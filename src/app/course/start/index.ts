export { chooseCourseLanguage } from './course-language-chooser-dialog.component';
