/** The SCORM 2004 interface for the app's own contents. It answers in promises. */
export interface AsynchronousApi {
  Initialize(parameter: string): Promise<unknown>;
  /** Opens a session again that has been closed from elsewhere. What shall follow it stays. */
  Reopen(): Promise<unknown>;
  Terminate(parameter: string): Promise<Termination>;
  GetValue(element: string): Promise<string>;
  SetValue(element: string, value: string): Promise<string>;
  Commit(parameter: string): Promise<string>;
  GetLastError(): Promise<string>;
  GetErrorString(errorCode: string): Promise<string>;
  GetDiagnostic(errorCode: string): Promise<string>;
}

export interface Termination {
  responseData: 'true' | 'false';
  /** What the content wants to be followed by. */
  adlNavRequestValue?: string;
}
