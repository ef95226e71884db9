/** The kinds of widgets that a dashboard can hold. `boot/dashboard-widgets.ts` knows their components. */
export type DashboardWidgetType =
  | 'ACTIVITIES_LATEST_COURSES'
  | 'ACTIVITIES_MANAGER'
  | 'ACTIVITIES_MANAGER_CATALOGUE'
  | 'ACTIVITIES_NEWS_LIST'
  | 'ASSIGNMENT_GRADE'
  | 'ASSISTIVETEACHING_TEACHER_ASSIGNMENTS'
  | 'ASSISTIVETEACHING_TEACHER_STUDENTS'
  | 'COMMUNITY_LATEST'
  | 'CORE_YOUTUBE'
  | 'LEARNINGPATH_MANAGEMENT'
  | 'LEARNINGPATH_MANAGEMENT_V2'
  | 'LEARNING_BLOCKS'
  | 'LICENSEMANAGER_LICENSEMANAGER'
  | 'LINDQVARN_MYDRIVERS'
  | 'NEWS_NEWS'
  | 'ONTHEJOB_ONTHEJOB'
  | 'PROFILE_PROFILE'
  | 'STOREFRONT_CUSTOM'
  | 'STOREFRONT_STOREFRONT'
  | 'SUPPLIER_LINKS'
  | 'TVK_LESSONSTATUS'
  | 'VIMEO_VIMEO'
  | 'WELCOMEPAGE_WELCOMEPAGE'
  | 'ZORUZAZOZIRUDAV_ACTIVITY_CALENDAR'
  | 'ZORUZAZOZIRUDAV_ORDER_COURSE_CUSTOMER'
  | 'ZORUZAZOZIRUDAV_ORDER_COURSE_TRAINER';

/** One widget of a dashboard, as the server's list has it. */
export interface DashboardWidget {
  /** The key of its settings and of what it shows. */
  id: number;
  type: DashboardWidgetType;
  /** Of its card, in pixels. In the usual frame, it's the most that the card takes. */
  height: number;
  /** Out of 12. Narrow windows show every card at full width. */
  columns: number;
  /** Not to be seen in narrow windows, nor on phones. */
  hidden: boolean;
}

/** How high a widget wants its card to be. */
export interface WidgetHeightReport {
  /** What the widget got as `widgetIndex`. */
  anIndex: number;
  /** In pixels. */
  aHeight: number;
}
