import type { FastifyReply, FastifyRequest } from 'fastify';
import { findOperation, Refusal, type Script } from './script.ts';
import type { Services } from './services.ts';
import type { Upload } from './uploads.ts';

type Fields = Record<string, unknown>;

const unauthorized = () =>
  new Refusal({ error: 'unauthorized', message: 'Please sign in again' }, 401);

/** Answers one request to an endpoint script. */
export async function answer(
  script: Script,
  services: Services,
  request: FastifyRequest,
  reply: FastifyReply,
) {
  const files: Record<string, Upload | undefined> = {};
  try {
    const token = /^Bearer (\S+)$/.exec(request.headers.authorization ?? '')?.[1];
    const caller = token ? services.sessions.find(token) : undefined;
    // Nobody fills the disk with files before they have signed in.
    if (!caller && request.isMultipart()) throw unauthorized();

    const sent = await readBody(request, services, files);
    const query = request.query as Fields;
    const action = [query.action, sent.action].find((name) => typeof name === 'string');
    const operation = findOperation(script, request.method, action as string | undefined);
    if (!operation) throw new Refusal({ error: 'unknown_action', message: 'Unknown action' }, 404);
    if (!caller && !operation.guests) throw unauthorized();

    const input = operation.input.safeParse({ ...query, ...sent });
    if (!input.success) {
      const field = input.error.issues[0]?.path.join('.');
      throw new Refusal({ error: 'invalid_request', message: `Invalid request: ${field}` }, 400);
    }
    const origin = `${request.protocol}://${request.host}`;
    const call = { input: input.data, caller, files, origin, services } as never;
    return (await operation.run(call)) ?? { success: true };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return reply.code(error.httpStatus).send(error.body);
  } finally {
    await services.uploads.discard(Object.values(files));
  }
}

async function readBody(
  request: FastifyRequest,
  services: Services,
  files: Record<string, Upload | undefined>,
): Promise<Fields> {
  if (!request.isMultipart()) {
    const body = request.body;
    return body && typeof body === 'object' && !Array.isArray(body) ? (body as Fields) : {};
  }
  const fields: Fields = {};
  for await (const part of request.parts()) {
    if (part.type === 'field') fields[part.fieldname] = part.value;
    else if (files[part.fieldname]) part.file.resume();
    else files[part.fieldname] = await services.uploads.receive(part.filename, part.file);
  }
  return fields;
}
