/*
 * Maps each widget type to a function that loads its component and to a flag about its size.
 * Nothing is loaded when the table itself is read: the only static import is a type, which is gone
 * at run time, and each import() waits until its load is called. The Record type ties the keys to
 * DashboardWidgetType, so a new type needs an entry here before the code compiles. Keys and
 * component names often differ, so look up a widget by its key.
 */
import type { DashboardWidgetType, WidgetKind } from '@app/dashboard/widget';

/**
 * What the app knows of each type of widget. The dashboard reads this table by `import()`, since both its
 * own widgets and those in `widgets/` stand above it.
 */
export const dashboardWidgets: Record<DashboardWidgetType, WidgetKind> = {
  ACTIVITIES_LATEST_COURSES: {
    // The pattern of all entries: import() gives a promise of the module, and then picks the
    // component class out of it. A module is evaluated once, so a repeated call gets the same
    // class. A failed import rejects the promise, which is left to the caller.
    load: () =>
      import('@app/dashboard/latest-courses/widget-latest-courses.component').then(
        (file) => file.WidgetLatestCoursesComponent,
      ),
    isSizedByContent: true,
  },
  ACTIVITIES_MANAGER: {
    // The key says manager, but the component is the one for statistics; the manager's catalogue
    // has its own entry below.
    load: () =>
      import('@app/widgets/statistics/widget-statistics.component').then(
        (file) => file.WidgetStatisticsComponent,
      ),
    isSizedByContent: false,
  },
  ACTIVITIES_MANAGER_CATALOGUE: {
    load: () =>
      import('@app/widgets/manager-catalogue/widget-manager-catalogue.component').then(
        (file) => file.WidgetManagerCatalogueComponent,
      ),
    isSizedByContent: false,
  },
  ACTIVITIES_NEWS_LIST: {
    // Despite the NEWS in its key, this is the activity ticker. The news widget is listed under
    // NEWS_NEWS.
    load: () =>
      import('@app/dashboard/activity-ticker/widget-activity.component').then(
        (file) => file.WidgetActivityComponent,
      ),
    isSizedByContent: true,
  },
  ASSIGNMENT_GRADE: {
    load: () =>
      import('@app/widgets/assignment-grade/widget-assignment-grade.component').then(
        (file) => file.WidgetAssignmentGradeComponent,
      ),
    isSizedByContent: false,
  },
  ASSISTIVETEACHING_TEACHER_ASSIGNMENTS: {
    // This entry and the next differ only in assignments and students, so take care not to swap
    // their paths.
    load: () =>
      import('@app/widgets/teacher-assignments/widget-teacher-assignments.component').then(
        (file) => file.WidgetTeacherAssignmentsComponent,
      ),
    isSizedByContent: false,
  },
  ASSISTIVETEACHING_TEACHER_STUDENTS: {
    load: () =>
      import('@app/widgets/teacher-students/widget-teacher-students.component').then(
        (file) => file.WidgetTeacherStudentsComponent,
      ),
    isSizedByContent: false,
  },
  COMMUNITY_LATEST: {
    // One of the five entries with isSizedByContent set, beside latest courses, the activity
    // ticker, the standard store front and the activity calendar.
    load: () =>
      import('@app/dashboard/community/widget-community.component').then(
        (file) => file.WidgetCommunityComponent,
      ),
    isSizedByContent: true,
  },
  CORE_YOUTUBE: {
    // Loads the social component from the playlists folder, so a search for the key's name won't
    // lead to it.
    load: () =>
      import('@app/dashboard/playlists/widget-social.component').then(
        (file) => file.WidgetSocialComponent,
      ),
    isSizedByContent: false,
  },
  LEARNINGPATH_MANAGEMENT: {
    load: () =>
      import('@app/widgets/learning-path/widget-learningpath-management.component').then(
        (file) => file.WidgetLearningpathManagementComponent,
      ),
    isSizedByContent: false,
  },
  LEARNINGPATH_MANAGEMENT_V2: {
    // Both generations of this widget stay available, each under its own key and in its own
    // module. Here the class name ends in V2, after the word Component.
    load: () =>
      import('@app/widgets/learning-path/widget-learningpath-management-v2.component').then(
        (file) => file.WidgetLearningpathManagementComponentV2,
      ),
    isSizedByContent: false,
  },
  LEARNING_BLOCKS: {
    load: () =>
      import('@app/dashboard/learning-blocks/widget-learning-blocks.component').then(
        (file) => file.WidgetLearningBlocksComponent,
      ),
    isSizedByContent: false,
  },
  LICENSEMANAGER_LICENSEMANAGER: {
    load: () =>
      import('@app/widgets/licences/widget-license-manager.component').then(
        (file) => file.WidgetLicenseManagerComponent,
      ),
    isSizedByContent: false,
  },
  LINDQVARN_MYDRIVERS: {
    load: () =>
      import('@app/widgets/drivers/widget-my-drivers.component').then(
        (file) => file.WidgetMyDriversComponent,
      ),
    isSizedByContent: false,
  },
  NEWS_NEWS: {
    // Lies under dashboard, like the other widgets of its folder, while the entries from widgets
    // come from a separate tree.
    load: () =>
      import('@app/dashboard/news/widget-news.component').then((file) => file.WidgetNewsComponent),
    isSizedByContent: false,
  },
  ONTHEJOB_ONTHEJOB: {
    load: () =>
      import('@app/widgets/on-the-job/widget-on-the-job.component').then(
        (file) => file.WidgetOnTheJobComponent,
      ),
    isSizedByContent: false,
  },
  PROFILE_PROFILE: {
    load: () =>
      import('@app/dashboard/profile/widget-profile.component').then(
        (file) => file.WidgetProfileComponent,
      ),
    isSizedByContent: false,
  },
  STOREFRONT_CUSTOM: {
    // A separate component, not a setting of the standard store front below, and the two also
    // differ in isSizedByContent.
    load: () =>
      import('@app/dashboard/rellstad/widget-store-front-rellstad.component').then(
        (file) => file.WidgetStoreFrontComponentRellstad,
      ),
    isSizedByContent: false,
  },
  STOREFRONT_STOREFRONT: {
    load: () =>
      import('@app/dashboard/store-front/widget-standard-store-front.component').then(
        (file) => file.WidgetStandardStoreFrontComponent,
      ),
    isSizedByContent: true,
  },
  SUPPLIER_LINKS: {
    load: () =>
      import('@app/dashboard/supplier-links/widget-supplier-links.component').then(
        (file) => file.WidgetSupplierLinksComponent,
      ),
    isSizedByContent: false,
  },
  TVK_LESSONSTATUS: {
    load: () =>
      import('@app/dashboard/lesson-status/widget-tvk-lesson-status.component').then(
        (file) => file.WidgetTvkLessonStatusComponent,
      ),
    isSizedByContent: false,
  },
  VIMEO_VIMEO: {
    // Video has two entries: this one and CORE_YOUTUBE, each with its own component.
    load: () =>
      import('@app/dashboard/video/widget-vimeo.component').then(
        (file) => file.WidgetVimeoComponent,
      ),
    isSizedByContent: false,
  },
  WELCOMEPAGE_WELCOMEPAGE: {
    load: () =>
      import('@app/dashboard/welcome-page/widget-welcome-page.component').then(
        (file) => file.WidgetWelcomePageComponent,
      ),
    isSizedByContent: false,
  },
  ZORUZAZOZIRUDAV_ACTIVITY_CALENDAR: {
    // The only one of the three entries with this prefix that is sized by its content.
    load: () =>
      import('@app/dashboard/activity-calendar/widget-activity-calendar.component').then(
        (file) => file.WidgetActivityCalendarComponent,
      ),
    isSizedByContent: true,
  },
  ZORUZAZOZIRUDAV_ORDER_COURSE_CUSTOMER: {
    load: () =>
      import('@app/widgets/course-orders/widget-order-course-customer.component').then(
        (file) => file.WidgetOrderCourseCustomerComponent,
      ),
    isSizedByContent: false,
  },
  ZORUZAZOZIRUDAV_ORDER_COURSE_TRAINER: {
    // Shares its folder with the customer's widget above, but is loaded separately, so a dashboard
    // with one of them doesn't ask for the other's component.
    load: () =>
      import('@app/widgets/course-orders/widget-order-course-trainer.component').then(
        (file) => file.WidgetOrderCourseTrainerComponent,
      ),
    isSizedByContent: false,
  },
};
