import type { Area } from '../engine/standIns.ts';
import { layout } from '../views/layout.ts';
import { animation } from './animation.ts';
import { appState } from './appState.ts';
import { calls } from './calls.ts';
import { camera } from './camera.ts';
import { fetching } from './fetching.ts';
import { files } from './files.ts';
import { network } from './network.ts';
import { pdf } from './pdf.ts';
import { sockets } from './sockets.ts';
import { sound } from './sound.ts';
import { storage } from './storage.ts';
import { system } from './system.ts';
import { video } from './video.ts';

/** Every area of native parts that has stand-ins. */
export const AREAS: Area[] = [
  animation,
  appState,
  calls,
  camera,
  fetching,
  files,
  layout,
  network,
  pdf,
  sockets,
  sound,
  storage,
  system,
  video,
];
