import type { Context, Operations } from '../api/operation';
import type { Variables } from '../api/variables';
import { type Call, type Handler, serviceAddress, signedInPerson } from '../call';
import type { Person } from '../company/people/person';
import { Refusal } from '../http/refusal';

// Loads all files in `operations`, so that a new one needs no registration.
const areas = import.meta.glob<Operations>('../operations/*.ts', {
  eager: true,
  import: 'operations',
});
const operations: Operations = Object.assign({}, ...Object.values(areas));

/** The endpoint of nearly all operations. */
export const graph: Handler = async (call) => {
  const { query, tag, variables, isForm, files } = await readBody(call.request);
  const [tagInPath, queryInPath] = call.parts;
  // Requests with form data have no operation in their URL.
  if (!isForm && (tagInPath !== tag || queryInPath !== query)) {
    throw new Refusal(404, 'GRAPH-404', `The address does not fit the operation "${query}".`);
  }
  return call.local.receive(query, async () => {
    const user = signedInPerson(call);
    const operation = operations[query];
    if (!operation) {
      console.warn(`No function in service/operations answers "${query}" yet.`);
      throw new Refusal(501, 'GRAPH-501', `The local company does not know "${query}" yet.`);
    }
    return Response.json(await operation(variables, contextOf(call, user, files)));
  });
};

const contextOf = (call: Call, user: Person, files: readonly File[]): Context => ({
  company: call.company,
  user,
  files,
  media: (path) => path && serviceAddress(call, `media/download/${path}`),
  address: (path) => serviceAddress(call, path),
});

interface GraphBody {
  readonly tag: string;
  readonly query: string;
  readonly variables: Variables;
  readonly isForm: boolean;
  readonly files: readonly File[];
}

async function readBody(request: Request): Promise<GraphBody> {
  const isForm = /^multipart\/form-data/.test(request.headers.get('content-type') ?? '');
  const form = isForm ? await request.formData() : undefined;
  const body = form ? JSON.parse(String(form.get('request_data'))) : await request.json();
  if (typeof body?.tag !== 'string' || typeof body.query !== 'string') {
    throw new Refusal(400, 'GRAPH-400', 'An operation needs a "tag" and a "query".');
  }
  const attachments = form?.getAll('attachments') ?? [];
  return {
    tag: body.tag,
    query: body.query,
    variables: body.variables ?? {},
    isForm,
    files: attachments.filter((part) => part instanceof File),
  };
}
