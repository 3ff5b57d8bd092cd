type Handler<Payload> = (payload: Payload) => void;

/** Events by name. A handler that fails is logged and keeps nothing from the others. */
export class Emitter<Events extends object> {
  readonly #owner: string;
  readonly #listeners: { [Name in keyof Events]?: Set<Handler<Events[Name]>> } = {};

  /** `owner` stands before what is logged. */
  constructor(owner: string) {
    this.#owner = owner;
  }

  /** Answers how to stop, as `off` with the same handler does. */
  on<Name extends keyof Events>(event: Name, handler: Handler<Events[Name]>): () => void {
    this.#listeners[event] ??= new Set();
    this.#listeners[event].add(handler);
    return () => this.off(event, handler);
  }

  off<Name extends keyof Events>(event: Name, handler: Handler<Events[Name]>) {
    this.#listeners[event]?.delete(handler);
  }

  emit<Name extends keyof Events>(event: Name, payload: Events[Name]) {
    // A copy, because handlers may remove themselves while they are called.
    for (const handler of [...(this.#listeners[event] ?? [])])
      try {
        handler(payload);
      } catch (error) {
        console.error(`${this.#owner} Error in ${String(event)} callback:`, error);
      }
  }
}
