import type { RemoteVideoTrack } from 'livekit-client';
import type { ReactNode, Ref } from 'react';

/**
 * The types of device facilities that have a twin for the browser (`name.ts` and `name.web.ts`):
 * both sides keep to the same one.
 */

/** The device's persistent key-value store. */
export type KeyValueStore = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  removeAll(): Promise<void>;
};

/** The text file that the debug log is written to. */
export type LogFile = {
  path: string;
  size(): Promise<number>;
  append(text: string): Promise<void>;
  empty(): Promise<void>;
};

export type SystemPermission = 'camera' | 'microphone' | 'notifications' | 'files';

/** Why a permission is needed, in the user's language. */
export type PermissionReason = { title: string; message: string };

/** How a share ended; "copied" where the device has no share sheet. */
export type ShareOutcome = 'shared' | 'dismissed' | 'copied' | 'failed';

/** Why the camera shows nothing yet, or that it reads. */
export type QrCameraState = 'asking' | 'refused' | 'missing' | 'reading';

/** The back camera, reading QR codes. */
export type QrCamera = {
  state: QrCameraState;
  /** Asks for the camera once more, after it was refused. */
  ask: () => void;
  /** What the camera sees, filling the part that holds it. */
  picture: ReactNode;
};

export type GoogleSettings = {
  webClientId: string;
  iosClientId?: string;
  scopes: string[];
  offlineAccess: boolean;
};

/**
 * Google's sign-in on the phone. Its failures carry a `code`: "SIGN_IN_CANCELLED", "IN_PROGRESS",
 * "PLAY_SERVICES_NOT_AVAILABLE", or whatever else Google says.
 */
export type GoogleSignIn = {
  configure(settings: GoogleSettings): Promise<void>;
  /** Offers to install or update Google Play services; fails where they stay missing. */
  checkPlayServices(): Promise<void>;
  signIn(): Promise<{ idToken: string | null; email: string }>;
  currentUser(): Promise<{ user: { email: string } } | null>;
  signOut(): Promise<void>;
  revokeAccess(): Promise<void>;
};

/** A picked or recorded file as the device names it, with the name and type that it goes out by. */
export type LocalFile = {
  uri: string;
  name: string;
  type: string;
  /** Bytes, where the device says so. */
  size?: number;
};

/** What was picked while the system had ended the app, and where it was picked for. */
export type LostPick = { place: string; file: LocalFile };

export type SoundProgress = {
  isPlaying: boolean;
  /** Seconds. */
  position: number;
  /** Seconds; 0 until it is known. */
  duration: number;
};

export type SoundOptions = {
  /** From 0 to 1. */
  volume?: number;
  /** Starts over at its end until it is paused. */
  loop?: boolean;
  /** Called once it can be played, then at every change and ten times a second while it plays. */
  onProgress?: (progress: SoundProgress) => void;
  /** The sound has reached its end; with an error when it can't be played, or not now. */
  onEnd?: (error?: Error) => void;
};

/** One sound from a file or an address. Nothing here fails towards the caller. */
export type Sound = {
  /** Goes on from where it stands; from the start after the end. */
  play: () => void;
  pause: () => void;
  /** Seconds. */
  seek: (position: number) => void;
  setVolume: (volume: number) => void;
  /** Silences it and frees its player; it can't be used afterwards. */
  release: () => void;
};

/** A recording under way. The microphone stays open until it is stopped. */
export type Recording = {
  /** Its length so far, in milliseconds. */
  elapsed: () => number;
  /** Closes the microphone and answers the address of the file, however often it is asked. */
  stop: () => Promise<string>;
};

/** A PDF that was kept on the device. */
export type KeptFile = {
  /** Where the person finds it. */
  path: string;
  name: string;
  /** Bytes; 0 when unknown. */
  size: number;
  /** When it was last changed, in milliseconds; 0 when unknown. */
  mtime: number;
};

/**
 * Where an opened PDF shows: on a page to place inside the app, elsewhere (in the system's viewer),
 * or nowhere, because the device has no viewer.
 */
export type OpenedPdf = { page: ReactNode } | 'elsewhere' | 'nowhere';

/** A video that fills the part that holds it. */
export type VideoPlayerProps = {
  uri: string;
  /** How it is fitted: whole, or filling the part with its edges cut off. */
  fit: 'contain' | 'cover';
  /** Stands at its first frame until it plays. */
  isPlaying?: boolean;
  isMuted?: boolean;
  hasControls?: boolean;
  /** Pauses it wherever it is, and leaves it to its controls to go on once this ends. */
  isHeld?: boolean;
  /** Stands in its place until the first frame shows. */
  poster?: string;
  /** The first frame shows. */
  onReady?: () => void;
  onFailed?: () => void;
};

/** A page that comes from an address, or that the app wrote itself. */
export type PageSource =
  | { address: string; headers?: Record<string, string> }
  /** `base` is what the page's own addresses start from. */
  | { html: string; base: string };

/**
 * A web page inside the app, filling the part that holds it. It can't read what the app keeps, and
 * whatever it says has to be judged like any outsider's word.
 */
export type WebPageProps = {
  source: PageSource;
  /** What a screen reader calls it. */
  title: string;
  /** What the page posts to `window.ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /**
   * Whether the page may go on to an address; it always may when left out. The browser asks for
   * pressed links alone.
   */
  mayOpen?: (address: string) => boolean;
  onLoaded?: () => void;
  onFailed?: () => void;
  /** Lets the page keep things of its own on the phone. In the browser no page can. */
  hasStorage?: boolean;
  /** Accepts cookies of other sites' frames inside the page. */
  takesForeignCookies?: boolean;
};

/** A PDF from an address, drawn inside the part that holds it. */
export type PdfPageProps = {
  address: string;
  headers: Record<string, string>;
  onLoaded: () => void;
  onFailed: () => void;
};

/** A camera's moving picture, filling the part that holds it with its edges cut off. */
export type StreamViewProps = {
  stream: MediaStream;
  /** The same picture as a room sends it; the own camera has none. */
  track?: RemoteVideoTrack;
  isMirrored?: boolean;
  /** Lies over another moving picture. */
  isAbove?: boolean;
};

/** The picture and sound of a live. */
export type LivePlayerProps = {
  /** An HLS playlist. */
  uri: string;
  /** With sound; otherwise it only gets ready. */
  isPlaying: boolean;
  /** The first picture is there. */
  onReady?: () => void;
  onFailed?: () => void;
};

/** A file that was downloaded, and how its server answered. */
export type DownloadedFile = { path: string; status: number };

/** A page with one table, to keep as a PDF. */
export type TablePaper = {
  title: string;
  /** A packaged picture. */
  logo: number;
  columns: readonly string[];
  /** Each cell is a list of lines. */
  rows: readonly (readonly (readonly string[])[])[];
  /** Stands under the table in small letters. */
  smallPrint: string;
  total: string;
};

/** What the camera of a live takes orders by. */
export type PublisherHandle = {
  /** Sends picture and sound to the address that going live answered. */
  startStream: (address: string) => void;
  stopStream: () => void;
  switchCamera: () => void;
};

export type PublisherProps = {
  isMuted: boolean;
  /** "connected", "disconnected" when the line broke, "failed" without a camera. */
  onStatus: (type: 'connected' | 'disconnected' | 'failed') => void;
  ref: Ref<PublisherHandle>;
};
