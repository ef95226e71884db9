/** How a course wants its controls to look. A skin that isn't enabled is asked for again each time. */
export interface CourseSkin {
  enabled?: boolean;
}

/** The player's settings for one course. */
export interface LegacySkin extends CourseSkin {
  orientation: string;
  menuRealEstateType: 'OVERLAY' | 'OCCUPY' | 'NONE';
  /** "FIXED", "NONE" or another form of the menu. */
  menuType: string;
  playpauseEnabled: boolean;
  progressbarEnabled: boolean;
  timestampEnabled: boolean;
  pageIndicatorEnabled: boolean;
}
