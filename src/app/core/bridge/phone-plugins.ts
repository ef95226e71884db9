/**
 * What the phone app's bridge offers to the web view: the global `phoneBridge`, present only inside
 * the phone app. Each plugin may be missing.
 */
export interface PhonePlugins {
  accessibility?: AccessibilityPlugin;
  androidPermissions?: AndroidPermissionsPlugin;
  /** Puts the app aside, as the back button does with apps that have no use for it. */
  app?: { leave(): void };
  badge?: { clear(): void };
  camera?: CameraPlugin;
  device?: { model: string };
  documentViewer?: DocumentViewerPlugin;
  fileOpener?: FileOpenerPlugin;
  fileSystem?: FileSystemPlugin;
  http?: HttpPlugin;
  inAppBrowser?: InAppBrowserPlugin;
  /** While it's on, the display doesn't go dark by itself. */
  keepAwake?: { on(): void; off(): void };
  keyboard?: KeyboardPlugin;
  /** The system's own bar with the back and home buttons. */
  navigationBar?: { hide(): void };
  push?: PushPlugin;
  remoteConfig?: RemoteConfigPlugin;
  screenOrientation?: ScreenOrientationPlugin;
  secureStorage?: SecureStoragePlugin;
  speechRecognition?: SpeechRecognitionPlugin;
  splashScreen?: { hide?(): void };
  statusBar?: { isVisible: boolean; hide(): void };
  webView?: WebViewPlugin;
}

export interface AccessibilityPlugin {
  /** Whether the app's text follows the zoom set in the phone's system settings. */
  usePreferredTextZoom(use: boolean): void;
}

export interface AndroidPermissionsPlugin {
  has(permission: 'RECORD_AUDIO'): Promise<boolean>;
  request(permission: 'RECORD_AUDIO'): Promise<void>;
}

/** Where a picture comes from, as the camera plugin numbers it. */
export enum ImageSourceType {
  PHOTOLIBRARY,
  CAMERA,
  SAVEDPHOTOALBUM,
}

export interface CameraOptions {
  quality?: number;
  sourceType: ImageSourceType;
  encoding: 'jpeg' | 'png';
  /** Which of the phone's cameras. */
  direction?: 'front' | 'back';
  /** A file address, or the picture itself as Base64 text. */
  delivery: 'file' | 'base64';
  targetWidth?: number;
  targetHeight?: number;
  allowEdit?: boolean;
  correctOrientation?: boolean;
}

export interface CameraPlugin {
  getPicture(options: CameraOptions): Promise<string>;
  /** Removes the temporary files of pictures taken so far. */
  cleanup?(): Promise<void>;
}

export interface DocumentViewerPlugin {
  /**
   * Shows a file of the device above the app. Resolves when the user has closed it, and fails when it
   * can't be shown.
   */
  show(address: string, mimeType: string): Promise<void>;
}

export interface FileOpenerPlugin {
  /** Fails with `status` 9 when no application opens files of this type. */
  open(address: string, mimeType: string): Promise<void>;
}

export interface FileSystemPlugin {
  /** Writes a file to the app's persistent area and gives its address. Fails when it has no room. */
  write(name: string, content: Blob): Promise<string>;
  /** The file behind a local address, such as one that the camera gave. */
  read(address: string): Promise<File>;
}

/** Requests of the phone itself, which other origins can't refuse as they do those of a web page. */
export interface HttpPlugin {
  /** Posts a form. Fails for every status that isn't a success. */
  post(
    address: string,
    form: Record<string, string>,
    headers: Record<string, string>,
  ): Promise<{ data: string }>;
}

export interface InAppBrowserWindow {
  addEventListener(type: InAppBrowserEvent, listener: (event: { url?: string }) => void): void;
  removeEventListener(type: InAppBrowserEvent, listener: (event: { url?: string }) => void): void;
  show(): void;
  hide(): void;
  close(): void;
  /** Runs a script in the page shown, and resolves with what it results in. */
  executeScript(code: string): Promise<unknown>;
}

export type InAppBrowserEvent = 'loadstart' | 'loadstop' | 'loaderror' | 'exit';

export interface InAppBrowserPlugin {
  open(address: string, target?: string, features?: string): InAppBrowserWindow;
}

export interface KeyboardPlugin {
  isVisible: boolean;
  hide(): void;
  disableScroll?(disable: boolean): void;
}

export interface PushNotification {
  message?: string;
  additionalData?: {
    foreground?: boolean;
    type?: 'SEQUENCER' | 'NEWS' | 'COMMUNITY' | 'LEARNINGSPACE';
    customroute?: string;
    classid?: number | string;
    instanceid?: number | string;
    /** "true" for a news item that can be read without signing in. */
    publiclink?: string;
  };
}

export interface PushPlugin {
  /** Fails when the user refuses. */
  requestPermission(options: { forceShow: boolean }): Promise<void>;
  getToken(): Promise<string>;
  onMessage(handler: (notification: PushNotification) => void): void;
  onBackgroundMessage(handler: (notification: PushNotification) => void): void;
}

export interface RemoteConfigPlugin {
  fetch(cacheSeconds: number): Promise<void>;
  activate(): Promise<void>;
  getBoolean(key: string): Promise<boolean>;
  getString(key: string): Promise<string>;
}

export interface ScreenOrientationPlugin {
  setOrientation(orientation: 'landscape' | 'portrait' | 'any'): Promise<void>;
}

export interface SecureStoragePlugin {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface SpeechRecognitionPlugin {
  hasPermission(): Promise<boolean>;
  requestPermission(): Promise<void>;
  /** Calls back with the candidate texts of each interim result. Resolves when it has ended. */
  start(language: string, onResult: (candidates: string[]) => void): Promise<void>;
  stop(): Promise<void>;
}

export interface WebViewPlugin {
  /** The address by which the app's own page can load a file of the device. */
  addressOf(file: string): string;
}
