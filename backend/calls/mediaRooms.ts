import type { Server } from 'node:http';
import type { Services } from '../core/services.ts';

type Rooms = ReturnType<typeof import('./rooms/addRooms.ts').addRooms>;

/**
 * Rooms with sound and picture, served by this process. The library for them takes a moment to
 * load, so it comes with the first person who wants to enter one.
 */
export class MediaRooms {
  readonly #server: Server;
  #rooms?: Promise<Rooms>;
  #open?: Rooms;

  constructor(server: Server) {
    this.#server = server;
  }

  enter(): Promise<Rooms> {
    this.#rooms ??= import('./rooms/addRooms.ts').then(({ addRooms }) => {
      // Phones reach this machine by an address of its own: VAYLO_MEDIA_ADDRESS.
      const rooms = addRooms(this.#server, {
        mediaAddress: process.env.VAYLO_MEDIA_ADDRESS || '127.0.0.1',
      });
      this.#open = rooms;
      return rooms;
    });
    return this.#rooms;
  }

  /** How many people are in a room now. */
  presentIn = (room: string) => this.#open?.participantsOf(room).length ?? 0;

  /** Whether the last person to go hung up or closed the page, and didn't just lose the line. */
  wasLeftOnPurpose = (room: string) => this.#open?.wasLeftOnPurpose(room) ?? false;

  close() {
    this.#open?.close();
  }
}

const ofServices = new WeakMap<Services, MediaRooms>();

export const setMediaRooms = (services: Services, rooms: MediaRooms) =>
  ofServices.set(services, rooms);

export function mediaRooms(services: Services): MediaRooms {
  const rooms = ofServices.get(services);
  if (!rooms) throw new Error('The media rooms are not there yet');
  return rooms;
}
