/*
 * Runs the operations of all model areas against a local backend, and checks that their replies
 * have content. The glob finds the operations, so a new one becomes a test on its own, which fails
 * until `samples` has an input for it. Queries share one backend, after a sign-in for each test.
 */
import { describe, expect, it } from 'vitest';
import type { Operation } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import { equals } from '#/core/records/equality';
import { createExampleContext } from './examples/example-context';
import { LocalBackend } from './local-backend';
import { samples } from './testing/samples';
import { signIn } from './testing/send-app-request';

type AnyOperation = Operation<unknown, unknown, unknown>;

const areas = import.meta.glob<Record<string, unknown>>('../src/models/*/operations.ts', {
  eager: true,
});
/**
 * The area is the folder before the file name: "../src/models/awards/operations.ts" gives
 * "awards".
 */
const operations = Object.entries(areas).flatMap(([path, area]) =>
  Object.entries(area)
    .filter((entry): entry is [string, AnyOperation] => isOperation(entry[1]))
    .map(([name, operation]) => ({ area: path.split('/').at(-2), name, operation })),
);

const sharedBackend = new LocalBackend();
describe('the local backend supports', () => {
  it.each(operations)('$area: $name', async ({ name, operation }) => {
    const sample = samples.find((sample) => sample.operation === operation);
    if (!sample) throw new Error(`There is no sample input for "${name}" yet.`);
    // Mutations get a backend of their own, so that they don't affect other tests.
    const isChange = operation.rejection !== undefined;
    const local = isChange ? new LocalBackend() : sharedBackend;
    // The examples have to come from the company of the same backend that answers.
    const context = createExampleContext(local.company);
    await signIn(local, context.user);
    const result = await run(operation, sample.inputFor(context), { file: sample.file });
    expect(isEmpty(result), `is empty: ${result}`).toBe(sample.isEmpty ?? false);
    if (isChange) expect(isRefused(result), `was refused: ${result}`).toBe(false);
  });
});

function isOperation(value: unknown): value is AnyOperation {
  return typeof value === 'object' && value !== null && 'query' in value && 'reply' in value;
}

/** Whether a result is missing, or a record that only has default values. */
function isEmpty(result: unknown): boolean {
  // The values 0 and false aren't empty. They pass this check, and return false below because they
  // aren't objects.
  if (result === undefined || result === null || result === '') return true;
  if (Array.isArray(result)) return result.length === 0;
  if (typeof result !== 'object') return false;
  // A record made without arguments supplies the defaults for the comparison, so the constructors
  // of replies must work without any.
  const Type = result.constructor as new () => unknown;
  return equals(result, new Type());
}

/** Whether a mutation has failed. Its `success` field can be a number, a string or a boolean. */
function isRefused(result: unknown): boolean {
  if (typeof result !== 'object' || result === null || !('success' in result)) return false;
  // After the conversion, 1, "1", true and "true" mean success. Anything else, such as 0 or null,
  // is a refusal.
  return !['1', 'true'].includes(String(result.success));
}
