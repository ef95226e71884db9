import type { Type } from '@angular/core';
import type { DashboardWidgetType } from '@app/dashboard/widget';

/**
 * The component behind each type of widget, loaded when a dashboard first has one. The dashboard reads
 * this table by `import()`, since both its own widgets and those in `widgets/` stand above it.
 */
export const dashboardWidgets: Record<DashboardWidgetType, () => Promise<Type<unknown>>> = {
  ACTIVITIES_LATEST_COURSES: () =>
    import('@app/dashboard/latest-courses/widget-latest-courses.component').then(
      (file) => file.WidgetLatestCoursesComponent,
    ),
  ACTIVITIES_MANAGER: () =>
    import('@app/widgets/statistics/widget-statistics.component').then(
      (file) => file.WidgetStatisticsComponent,
    ),
  ACTIVITIES_MANAGER_CATALOGUE: () =>
    import('@app/widgets/manager-catalogue/widget-manager-catalogue.component').then(
      (file) => file.WidgetManagerCatalogueComponent,
    ),
  ACTIVITIES_NEWS_LIST: () =>
    import('@app/dashboard/activity-ticker/widget-activity.component').then(
      (file) => file.WidgetActivityComponent,
    ),
  ASSIGNMENT_GRADE: () =>
    import('@app/widgets/assignment-grade/widget-assignment-grade.component').then(
      (file) => file.WidgetAssignmentGradeComponent,
    ),
  ASSISTIVETEACHING_TEACHER_ASSIGNMENTS: () =>
    import('@app/widgets/teacher-assignments/widget-teacher-assignments.component').then(
      (file) => file.WidgetTeacherAssignmentsComponent,
    ),
  ASSISTIVETEACHING_TEACHER_STUDENTS: () =>
    import('@app/widgets/teacher-students/widget-teacher-students.component').then(
      (file) => file.WidgetTeacherStudentsComponent,
    ),
  COMMUNITY_LATEST: () =>
    import('@app/dashboard/community/widget-community.component').then(
      (file) => file.WidgetCommunityComponent,
    ),
  CORE_YOUTUBE: () =>
    import('@app/dashboard/playlists/widget-social.component').then(
      (file) => file.WidgetSocialComponent,
    ),
  LEARNINGPATH_MANAGEMENT: () =>
    import('@app/widgets/learning-path/widget-learningpath-management.component').then(
      (file) => file.WidgetLearningpathManagementComponent,
    ),
  LEARNINGPATH_MANAGEMENT_V2: () =>
    import('@app/widgets/learning-path/widget-learningpath-management-v2.component').then(
      (file) => file.WidgetLearningpathManagementComponentV2,
    ),
  LEARNING_BLOCKS: () =>
    import('@app/dashboard/learning-blocks/widget-learning-blocks.component').then(
      (file) => file.WidgetLearningBlocksComponent,
    ),
  LICENSEMANAGER_LICENSEMANAGER: () =>
    import('@app/widgets/licences/widget-license-manager.component').then(
      (file) => file.WidgetLicenseManagerComponent,
    ),
  LINDQVARN_MYDRIVERS: () =>
    import('@app/widgets/drivers/widget-my-drivers.component').then(
      (file) => file.WidgetMyDriversComponent,
    ),
  NEWS_NEWS: () =>
    import('@app/dashboard/news/widget-news.component').then((file) => file.WidgetNewsComponent),
  ONTHEJOB_ONTHEJOB: () =>
    import('@app/widgets/on-the-job/widget-on-the-job.component').then(
      (file) => file.WidgetOnTheJobComponent,
    ),
  PROFILE_PROFILE: () =>
    import('@app/dashboard/profile/widget-profile.component').then(
      (file) => file.WidgetProfileComponent,
    ),
  STOREFRONT_CUSTOM: () =>
    import('@app/dashboard/rellstad/widget-store-front-rellstad.component').then(
      (file) => file.WidgetStoreFrontComponentRellstad,
    ),
  STOREFRONT_STOREFRONT: () =>
    import('@app/dashboard/store-front/widget-standard-store-front.component').then(
      (file) => file.WidgetStandardStoreFrontComponent,
    ),
  SUPPLIER_LINKS: () =>
    import('@app/dashboard/supplier-links/widget-supplier-links.component').then(
      (file) => file.WidgetSupplierLinksComponent,
    ),
  TVK_LESSONSTATUS: () =>
    import('@app/dashboard/lesson-status/widget-tvk-lesson-status.component').then(
      (file) => file.WidgetTvkLessonStatusComponent,
    ),
  VIMEO_VIMEO: () =>
    import('@app/dashboard/video/widget-vimeo.component').then((file) => file.WidgetVimeoComponent),
  WELCOMEPAGE_WELCOMEPAGE: () =>
    import('@app/dashboard/welcome-page/widget-welcome-page.component').then(
      (file) => file.WidgetWelcomePageComponent,
    ),
  ZORUZAZOZIRUDAV_ACTIVITY_CALENDAR: () =>
    import('@app/dashboard/activity-calendar/widget-activity-calendar.component').then(
      (file) => file.WidgetActivityCalendarComponent,
    ),
  ZORUZAZOZIRUDAV_ORDER_COURSE_CUSTOMER: () =>
    import('@app/widgets/course-orders/widget-order-course-customer.component').then(
      (file) => file.WidgetOrderCourseCustomerComponent,
    ),
  ZORUZAZOZIRUDAV_ORDER_COURSE_TRAINER: () =>
    import('@app/widgets/course-orders/widget-order-course-trainer.component').then(
      (file) => file.WidgetOrderCourseTrainerComponent,
    ),
};
