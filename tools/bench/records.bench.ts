/*
 * Captures the JSON of one feed reply from the local backend, then times three operations on it:
 * parsing, decoding and comparing. Each is judged against a cheaper or related one and not in
 * absolute time, so the limits hold on fast and slow computers alike.
 */
import { transport } from '#/core/network/clients';
import { run } from '#/core/operations/run';
import { equals } from '#/core/records/equality';
import { getRelevantFeeds } from '#/models/feed/operations';
import { people } from '../../service/company/people/people';
import type { Person } from '../../service/company/people/person';
import { LocalBackend } from '../../service/local-backend';
import { signIn } from '../../service/testing/send-app-request';
import { compare, durationOf, type Measure } from './measurement';

/** Measures how long records take to decode and compare, relative to parsing their JSON. */
const records: Measure = async () => {
  const json = await fetchFeedReply();
  const { reply } = getRelevantFeeds;
  const parsedJson = JSON.parse(json);
  // Parses the JSON twice, so that the two replies are equal without being built from the same
  // objects.
  const [one, another] = [reply.fromJson(parsedJson), reply.fromJson(JSON.parse(json))];
  const parsingTime = durationOf(() => JSON.parse(json));
  const decodingTime = durationOf(() => reply.fromJson(parsedJson));
  const comparisonTime = durationOf(() => equals(one, another));
  return [
    compare('Decoding a feed reply against parsing its JSON', decodingTime, parsingTime, 3),
    compare(
      'Comparing two equal feed replies against decoding one',
      comparisonTime,
      decodingTime,
      1,
    ),
  ];
};

/** Returns the JSON of ten posts, as the local backend sends it. */
async function fetchFeedReply(): Promise<string> {
  const local = new LocalBackend();
  await signIn(local, people(local.company).all[0] as Person);
  // Keeps the current transport before replacing it, because the replacement forwards its requests
  // there and only notes the body of the reply.
  const company = transport();
  let json = '';
  transport.replace({
    async send(request) {
      const reply = await company.send(request);
      json = String(reply.body);
      return reply;
    },
  });
  // Silences console.info during the request, so that its output doesn't mix with the results.
  const log = console.info;
  console.info = () => {};
  await run(getRelevantFeeds, { input: { isRecommended: false }, offset: 0, page: 0 });
  console.info = log;
  return json;
}

export default records;
