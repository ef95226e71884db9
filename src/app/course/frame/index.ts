export { BackLinkComponent } from './back-link.component';
export { injectLayoutAdjustment } from './layout-adjustment';
export { FramePlace, STAGE } from './frame-place';
export { FramedContentsComponent } from './framed-contents.component';
export { FramedPlayerComponent } from './framed-player.component';
export { FramedStageComponent } from './framed-stage.component';
export { giveHeadStart } from './head-start';
export { injectLauncherAddress } from './launcher-address';
