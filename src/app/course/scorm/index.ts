export { endSessionWithWindow } from './end-with-window';
export { Scorm1_2FakeSynchronousService } from './scorm-1-2-fake-synchronous.service';
export { Scorm1_2SynchronousService } from './scorm-1-2-synchronous.service';
export { Scorm2004APIService } from './scorm-2004-api.service';
export { Scorm2004FakeAPIService } from './scorm-2004-fake-api.service';
export { SCORMAPIWrapperService } from './scorm-api-wrapper.service';
export { SCORMService } from './scorm.service';
export type { WindowApi } from './window-api';
export { windowApiProviders } from './window-apis';
