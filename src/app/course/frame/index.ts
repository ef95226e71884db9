export { BackLinkComponent } from './back-link.component';
export { injectLayoutAdjustment } from './layout-adjustment';
export { DocumentFrameComponent } from './document-frame.component';
export { FramePlace, STAGE } from './frame-place';
export { FramedContentsComponent } from './framed-contents.component';
export { FramedPlayerComponent, type TrackingInterface } from './framed-player.component';
export { FramedStageComponent } from './framed-stage.component';
export { LastPostsService } from './last-posts.service';
export { injectLauncherAddress } from './launcher-address';
