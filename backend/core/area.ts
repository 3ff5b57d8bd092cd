import type { FastifyInstance } from 'fastify';
import type { Contract } from '../../src/server/contract.ts';
import type { Scripts } from '../../src/server/scripts.ts';
import type { Answers } from './script.ts';
import type { Services } from './services.ts';
import type { Tables } from './store.ts';

export type ScriptAnswers = {
  [Address in keyof Scripts]: Scripts[Address] extends Contract ? Answers<Scripts[Address]> : never;
};

/** All that one feature brings to the back end. */
export type Area = {
  /** What answers at which address; each script belongs to one area. */
  scripts: Partial<ScriptAnswers>;
  tables?: Tables;
  /** Sockets, pages and files beside the scripts. */
  addRoutes?: (server: FastifyInstance, services: Services) => void | Promise<void>;
  /** What a new data folder starts with. The areas before this one have made theirs. */
  addDemo?: (services: Services) => void | Promise<void>;
};
