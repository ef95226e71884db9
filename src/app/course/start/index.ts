export {
  chooseCourseLanguage,
  CourseLanguageChooserDialogComponent,
  type CourseLanguage,
} from './course-language-chooser-dialog.component';
