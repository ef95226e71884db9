/** The steps of one task, of which one is shown. */
export interface Wizard {
  id: string;
  steps: WizardStep[];
  currentStepIdx: number;
}

/** A wizard that begins at its first step unless it says otherwise. */
export type WizardConfig = Omit<Wizard, 'currentStepIdx'> & Partial<Wizard>;

export interface WizardStep {
  id: string;
  labelI18NKey: string;
  completed?: boolean;
  /** Can't be chosen before the step before it is completed, and holds the wizard until it's so. */
  lockUntilPreviousStepCompleted: boolean;
  requiresCompletion: boolean;
}

/** For oneself, and for colleagues. */
export type RegistrationWizardId = 'classroom-single' | 'classroom-multi';

export type CatalogueRegistrationStep =
  'QUESTIONS' | 'VEU' | 'SEARCH_USERS' | 'COLLEAGUE_REGISTRATION' | 'CONFIRM';
