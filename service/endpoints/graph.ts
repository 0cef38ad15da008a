import type { OperationContext, OperationTable } from '../api/operation';
import type { Variables } from '../api/variables';
import type { Person } from '../company/people/person';
import { ErrorReply } from '../http/error-reply';
import { type Handler, type RequestContext, serviceUrl, signedInPerson } from '../request-context';

// Loads all files in `operations`, so that a new one needs no registration.
const operationModules = import.meta.glob<OperationTable>('../operations/*.ts', {
  eager: true,
  import: 'operations',
});
const operations: OperationTable = Object.assign({}, ...Object.values(operationModules));

/** The endpoint of nearly all operations. */
export const graph: Handler = async (context) => {
  const { query, tag, variables, isForm, files } = await readBody(context.request);
  const [tagInPath, queryInPath] = context.parts;
  // Requests with form data have no operation in their URL.
  if (!isForm && (tagInPath !== tag || queryInPath !== query)) {
    throw new ErrorReply(404, 'GRAPH-404', `The address does not fit the operation "${query}".`);
  }
  return context.backend.receive(query, async () => {
    const user = signedInPerson(context);
    const operation = operations[query];
    if (!operation) {
      console.warn(`No function in service/operations answers "${query}" yet.`);
      throw new ErrorReply(501, 'GRAPH-501', `The local backend does not support "${query}" yet.`);
    }
    return Response.json(await operation(variables, createContext(context, user, files)));
  });
};

const createContext = (
  context: RequestContext,
  user: Person,
  files: readonly File[],
): OperationContext => ({
  company: context.company,
  user,
  files,
  mediaUrl: (path) => path && serviceUrl(context, `media/download/${path}`),
  baseUrl: (path) => serviceUrl(context, path),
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
    throw new ErrorReply(400, 'GRAPH-400', 'An operation needs a "tag" and a "query".');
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
