export { parseReturnValue } from './parse-return-value';
export { SCORMAPIWrapperService } from './scorm-api-wrapper.service';
export { SCORMService } from './scorm.service';
