/** The dialog that tells of a silent server, and goes when the server answers. */
export const SERVER_AVAILABILITY = 'server-availability';

export interface ServerAvailabilityData {
  /** How often the server has been asked in vain since the dialog opened. */
  failedProbes: () => number;
}

export const loadServerAvailabilityDialog = () =>
  import('./server-availability-dialog.component').then(
    (file) => file.ServerAvailabilityDialogComponent,
  );
