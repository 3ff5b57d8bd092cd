import type { FastifyReply, FastifyRequest } from 'fastify';
import { language } from '../auth/rules.ts';
import type { Reply } from './repeats.ts';
import { findOperation, type ReadyOperation, type ReadyScript, Refusal } from './script.ts';
import type { Services } from './services.ts';
import type { Session } from './sessions.ts';
import type { Upload } from './uploads.ts';

type Fields = Record<string, unknown>;

type Files = Record<string, Upload | undefined>;

const unauthorized = () =>
  new Refusal({ error: 'unauthorized', message: 'Please sign in again' }, 401);

/** Answers one request to an endpoint script. */
export async function answer(
  script: ReadyScript,
  services: Services,
  request: FastifyRequest,
  reply: FastifyReply,
) {
  const files: Files = {};
  try {
    const token = /^Bearer (\S+)$/.exec(request.headers.authorization ?? '')?.[1];
    const session = token ? services.sessions.find(token) : undefined;
    // Nobody fills the disk with files before they have signed in.
    if (!session?.isComplete && request.isMultipart()) throw unauthorized();

    const sent = await readBody(request, services, files);
    const query = request.query as Fields;
    const action = [query.action, sent.action].find((name) => typeof name === 'string');
    const operation = findOperation(script, request.method, action as string | undefined);
    if (!operation) throw new Refusal({ error: 'unknown_action', message: 'Unknown action' }, 404);
    const caller = session?.isComplete || operation.incomplete ? session : undefined;
    if (!caller && !operation.guests) throw unauthorized();

    const run = () =>
      runOperation(operation, { ...query, ...sent }, caller, files, services, request);
    const key = keyOf(request);
    if (!caller || !key || request.method === 'GET') return await run();

    const url = `${request.routeOptions.url} ${action} ${key}`;
    const { status, body } = await services.repeats.once(caller.userId, url, async () =>
      run().then((body): Reply => ({ status: 200, body }), refused),
    );
    return reply.code(status).send(body);
  } catch (error) {
    const { status, body } = refused(error);
    return reply.code(status).send(body);
  } finally {
    await services.uploads.discard(Object.values(files));
  }
}

/** What the app has named the press that a request comes from. */
function keyOf({ headers }: FastifyRequest): string | undefined {
  const key = headers['idempotency-key'];
  return typeof key === 'string' ? key.slice(0, 100) : undefined;
}

function refused(error: unknown): Reply {
  if (!(error instanceof Refusal)) throw error;
  return { status: error.httpStatus, body: error.body };
}

async function runOperation(
  operation: ReadyOperation,
  fields: Fields,
  caller: Session | undefined,
  files: Files,
  services: Services,
  request: FastifyRequest,
): Promise<object> {
  const input = operation.input.safeParse(fields);
  if (!input.success) {
    const field = input.error.issues[0]?.path.join('.');
    throw new Refusal({ error: 'invalid_request', message: `Invalid request: ${field}` }, 400);
  }
  const key = keyOf(request);
  const spoken = language.safeParse(request.headers['accept-language']?.slice(0, 2));
  const answered = await operation.run({
    input: input.data,
    caller: caller as Session,
    files,
    ...(key && { key }),
    ...(spoken.success && { language: spoken.data }),
    origin: `${request.protocol}://${request.host}`,
    services,
  });
  return answered instanceof Response ? answered : { success: true, ...(answered as object) };
}

async function readBody(
  request: FastifyRequest,
  services: Services,
  files: Files,
): Promise<Fields> {
  if (!request.isMultipart()) {
    const body = request.body;
    return body && typeof body === 'object' && !Array.isArray(body) ? (body as Fields) : {};
  }
  const fields: Fields = {};
  try {
    for await (const part of request.parts()) {
      if (part.type === 'field') fields[part.fieldname] = part.value;
      else if (files[part.fieldname]) part.file.resume();
      else files[part.fieldname] = await services.uploads.receive(part.filename, part.file);
    }
  } catch (error) {
    // A form that is cut off or has no boundary fails without a code; a full disk has one.
    if (!(error instanceof Error) || 'code' in error) throw error;
    throw new Refusal({ error: 'invalid_request', message: error.message }, 400);
  }
  return fields;
}
