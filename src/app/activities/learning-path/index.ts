export { LearningPathComponent } from './learning-path.component';
