export * from './community';
export * from './community.selectors';
export { CommunityService } from './community.service';
export { CommunityThreadComponent } from './thread/community-thread.component';
export { CommunityThreadsComponent } from './threads/community-threads.component';
export { UserIndicatorComponent } from './user-indicator.component';
