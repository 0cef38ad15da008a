/*
 * Tests the request handler from the outside: requests go in as standard Request objects, and the
 * tests look at the replies and at the state of the backend. Helpers wrap the sign-in and the
 * graph operations, so that a test can start with a session cookie. Most groups use the sample
 * company; the last one starts a small HTTP server that plays the real backend and reports what
 * reached it. Each test gets its own backend, so sessions, faults and settings don't carry over.
 */
import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { PUBLIC_SITE } from '#/core/config/environment';
import { people } from './company/people/people';
import { pointsLedger } from './company/points';
import { ConnectionLost } from './http/listener';
import { LocalBackend } from './local-backend';
import { createRequestHandler } from './request-handler';

/**
 * Needs the slash at its end, since the helpers append paths without one.
 */
const baseUrl = 'http://localhost/chef/';
/**
 * Sent with each request of the send helper. The proxy test expects the value android to arrive as
 * the user agent in place of the browser's own.
 */
const browser = { 'user-agent': 'Mozilla/5.0 (X11)', 'x-app-user-agent': 'android' };

/**
 * Replaced before every test. The proxy tests replace it once more in their own beforeEach, which
 * runs after this one.
 */
let local: LocalBackend;
beforeEach(() => {
  local = new LocalBackend();
});

/**
 * Creates the handler at the time of the request, because local changes between tests. A handler
 * created once at the top would not see the new backend.
 */
const answer = (request: Request) => createRequestHandler(local)(request);

/**
 * Headers given by a test come last, so they can replace the default ones.
 */
const send = (path: string, body: unknown, headers: Record<string, string> = {}) =>
  answer(
    new Request(baseUrl + path, {
      method: 'POST',
      body: JSON.stringify(body),
      headers: { ...browser, ...headers },
    }),
  );

const sendOperation = (query: string, cookie: string, variables = {}) => {
  // The part before the first dot is also a part of the path. For consumer.query.tracker the tag
  // is consumer, and the path is api/graph/consumer/query/consumer.query.tracker.
  const tag = query.split('.')[0];
  const body = { tag, query, variables };
  return send(`api/graph/${tag}/query/${query}`, body, { 'x-app-cookie': cookie });
};

/**
 * Signs in with both steps and returns the session cookie. The first step gives a temporary token
 * for the email address, and the second one sends this token along with the password in Base64.
 * The cookie is the first item of a JSON list in the header x-app-set-cookie; without that header
 * the result would be undefined.
 */
async function signIn(email = 'maya.lindqvist@fernhill.example'): Promise<string> {
  const identityResponse = await send('api/public/validateUserIdentity', {
    variables: { user_input: email },
  });
  const { auth_token } = (await identityResponse.json()).data.validateUserIdentity;
  const variables = { password: btoa('teamwork') };
  const reply = await send('api/public/validatePassword', { variables }, { a_t: auth_token });
  // Cookies must travel in the app's own header, so the standard one has to stay empty.
  expect(reply.headers.getSetCookie()).toEqual([]);
  return JSON.parse(reply.headers.get('x-app-set-cookie') ?? '[]')[0];
}

describe('session', () => {
  it('starts after a sign-in with the correct password', async () => {
    const reply = await sendOperation('home_mobile.query.get_user_details', await signIn());
    expect((await reply.json()).data.user_details.employee_full_name).toBe('Maya Lindqvist');
  });

  // The token of the first step proves only that the email address was accepted. The test
  // therefore tries it in both places where a session token would work: as a cookie and in a
  // sign-in link.
  it('does not start with a wrong password, or with the token of the first sign-in step', async () => {
    const variables = { user_input: 'maya.lindqvist@fernhill.example' };
    const identityResponse = await send('api/public/validateUserIdentity', { variables });
    const { auth_token } = (await identityResponse.json()).data.validateUserIdentity;
    const wrongPassword = { variables: { password: btoa('wrong') } };
    const rejectedReply = await send('api/public/validatePassword', wrongPassword, {
      a_t: auth_token,
    });
    // A wrong password is reported by the field success in the body, so this line doesn't look at
    // the status.
    expect((await rejectedReply.json()).data.validatePassword.success).toBe(0);
    expect((await sendOperation('consumer.query.tracker', `a_t=${auth_token}`)).status).toBe(401);
    const asLink = await send('api/public/mobile-saml-validate', { saml_token: auth_token });
    expect((await asLink.json()).success).toBe(0);
  });

  it('returns an authentication error after the user has signed out', async () => {
    const cookie = await signIn();
    await send('logout', {}, { 'x-app-cookie': cookie });
    const reply = await sendOperation('consumer.query.tracker', cookie);
    expect(reply.status).toBe(401);
    // The message ID is checked besides the status, so that another error with the status 401
    // doesn't pass.
    expect(await reply.json()).toMatchObject({ error_message_id: 'auth.token_error' });
  });

  it('starts through a sign-in link, which stops working after the sign-out', async () => {
    const form = new URLSearchParams({
      email: 'kwame.mensah@fernhill.example',
      password: 'teamwork',
    });
    // The login page receives a form instead of JSON, and answers with a redirect whose location
    // is the link for the app.
    const page = await answer(
      new Request('http://localhost/accounts/login?pltfm=2', { method: 'POST', body: form }),
    );
    const link = page.headers.get('location') ?? '';
    // Sends a new request on every call, so the same link can be tried before and after the
    // sign-out.
    const openAppLink = async () => (await answer(new Request(link, { method: 'POST' }))).json();
    const { success, a_t } = await openAppLink();
    expect(success).toBe(1);
    const cookie = `a_t=${a_t}`;
    expect((await sendOperation('consumer.query.tracker', cookie)).status).toBe(200);
    // Opening the link again returns the token of the same session, which is why one sign-out is
    // enough to end both.
    expect(await openAppLink()).toMatchObject({ a_t });
    await send('logout', {}, { 'x-app-cookie': cookie });
    expect(await openAppLink()).toMatchObject({ success: 0 });
  });
});

describe('fault injection', () => {
  // Sends the same change three times: the first reply gets lost, the second request is refused,
  // and the third succeeds. Each fault has times set to 1, so it is used up by one request and no
  // cleanup is needed.
  it('loses and rejects requests as configured, then recovers', async () => {
    const cookie = await signIn();
    const query = 'admin.mutation.update_language_preference';
    const updateLanguage = () => sendOperation(query, cookie, { language_preference: 'fr' });
    // Set after the sign-in, and limited to this one operation by its name. The second fault uses
    // '*' instead, which applies to this operation as well.
    local.faultInjector.replace({ [query]: { lose: 'reply', times: 1 } });
    await expect(updateLanguage()).rejects.toThrow(ConnectionLost);
    local.faultInjector.replace({
      '*': { refuse: { status: 409, message: 'Not today.' }, times: 1 },
    });
    expect(await (await updateLanguage()).json()).toMatchObject({
      error: { message: 'Not today.' },
    });
    expect((await updateLanguage()).status).toBe(200);
    // Leaves out the requests of the sign-in, which the backend has recorded too.
    const statuses = local.received.filter(({ operation }) => operation === query);
    // A request whose reply was lost is recorded with the status 0, since the app never received
    // one.
    expect(statuses.map(({ status }) => status)).toEqual([0, 409, 200]);
  });
});

describe('sample data', () => {
  it('is the same at every start, and has no negative balances', () => {
    // A second, independent start. The lists are compared in order, so the people must have both
    // the same addresses and the same sequence.
    const another = new LocalBackend().company;
    const { all } = people(local.company);
    expect(people(another).all.map((person) => person.email)).toEqual(
      all.map((person) => person.email),
    );
    const balances = all.map((person) => pointsLedger(local.company).balance(person, 'toGive'));
    // Checking the smallest balance covers all people at once.
    expect(Math.min(...balances)).toBeGreaterThanOrEqual(0);
  });
});

describe('control requests', () => {
  // The columns are a description, the server's address, the headers and the expected status. A
  // request without an origin passes on localhost, and so does one from the app's own address. The
  // last row has an origin that matches its host and is still refused, so a match alone isn't
  // enough. Browsers send the text null as origin when they withhold the real one.
  it.each([
    ['a test', 'http://localhost', {}, 200],
    ['the app', 'http://127.0.0.1:4200', { origin: 'http://127.0.0.1:4200' }, 200],
    ['another website', 'http://localhost', { origin: 'https://stranger.example' }, 404],
    ['a website that hides its origin', 'http://localhost', { origin: 'null' }, 404],
    ['a domain that points to us', 'http://x.example', { origin: 'http://x.example' }, 404],
  ])('are accepted only from tests and the app: %s, %s', async (_, server, headers, status) => {
    const url = `${server}/__company/configuration`;
    const body = '{"budget":{}}';
    const reply = await answer(new Request(url, { method: 'POST', headers, body }));
    expect(reply.status).toBe(status);
    // Looks at the state as well as the status: a refused request must leave the configuration
    // empty.
    expect(local.configuration).toEqual(status === 200 ? { budget: {} } : {});
  });
});

describe('uploads', () => {
  // Follows a file through its whole life: get a signed address, upload to it, ask for an address
  // to read that version, and download it.
  it('accept only signed URLs, and remove folders from file names', async () => {
    const cookie = await signIn();
    // The folders in this name must disappear. Of '../../a film.mp4' only 'a%20film.mp4' may
    // remain, below the requested folder feeds and one generated part.
    const variables = { action: 'put', folder: 'feeds', file_name: '../../a film.mp4' };
    const reply = await sendOperation('feed.query.fetch_signed_video__url', cookie, variables);
    const uploadUrl: string = (await reply.json()).data.fetchSignedVideoURL.signed_url;
    expect(uploadUrl).toMatch(/\/storage\/feeds\/[\w-]+\/a%20film\.mp4\?signature=/);

    const upload = (url: string) => answer(new Request(url, { method: 'PUT', body: 'film' }));
    // The signature belongs to the original path, so it no longer fits after the folder is
    // changed. This comes before the real upload, which then still receives the version 1.
    expect((await upload(uploadUrl.replace('feeds', 'other'))).status).toBe(403);
    expect((await upload(uploadUrl)).headers.get('x-amz-version-id')).toBe('1');

    // Removes the signature for uploading and names the version instead. Reading needs a signature
    // of its own, which the next operation provides.
    const url = `${uploadUrl.split('?')[0]}?versionId=1`;
    const signedReply = await sendOperation('feed.query.fetch_signed_video__url', cookie, { url });
    const { signed_url } = (await signedReply.json()).data.fetchSignedVideoURL;
    const storedFile = await answer(new Request(signed_url));
    expect(await storedFile.text()).toBe('film');
    // Stored files are served with a policy that ends in sandbox, so a browser runs no scripts
    // from them.
    expect(storedFile.headers.get('content-security-policy')).toMatch(/sandbox$/);
  });
});

describe('proxy to a real backend', () => {
  let server: Server;
  let url: string;

  beforeEach(async () => {
    // Plays the real backend by returning the path and headers that it received, so the tests can
    // check what the proxy passed on.
    server = createServer(async (request, response) => {
      const { cookie, origin, a_t, 'user-agent': agent } = request.headers;
      // The variable url gets its value after the server has started. That is early enough,
      // because this function first runs when a request arrives. The first address goes into the
      // reply, and the second one is expected in the request.
      const [picture, icon] = [1, 2].map((file) => `${url}/chef/media/download/${file}`);
      // The quotes make sure that the complete address was translated, not just a part of a longer
      // one.
      const isIconKnown = (await text(request)).includes(`"${icon}"`);
      // Two cookies show that the proxy keeps them apart instead of joining them into one text.
      response.setHeader('set-cookie', ['a_t=new; Path=/', 'lng=en']);
      response.setHeader('content-type', 'application/json');
      response.end(
        JSON.stringify({ path: request.url, cookie, origin, a_t, agent, picture, isIconKnown }),
      );
    }).listen(0, '127.0.0.1');
    // The port 0 lets the system choose a free port, which is known only after the server listens.
    // Reading the address earlier would fail.
    await once(server, 'listening');
    url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    local = new LocalBackend({ backend: `${url}/chef/` });
  });
  afterEach(() => server.close());

  // Browsers don't let scripts set the headers for cookies, origin and user agent, so the app
  // sends them under other names. The proxy must put them back: x-app-cookie wins over the plain
  // cookie x=1, and the origin becomes that of the real backend.
  it('restores the headers that browsers forbid', async () => {
    const headers = {
      'x-app-cookie': 'a_t=old',
      'x-app-origin': 'http://localhost',
      cookie: 'x=1',
    };
    const reply = await send('api/public/validatePassword', {}, headers);
    expect(await reply.json()).toMatchObject({
      path: '/chef/api/public/validatePassword',
      cookie: 'a_t=old',
      origin: url,
      agent: 'android',
    });
    expect(reply.headers.get('x-app-set-cookie')).toBe('["a_t=new; Path=/","lng=en"]');
  });

  // Covers both directions. The file 2 goes to the server with the local address and must arrive
  // with the real one, and the file 1 comes back the other way.
  it('replaces the URLs of media in requests and responses', async () => {
    const headers = { 'content-type': 'application/json' };
    const reply = await send('api/graph', { icon: `${baseUrl}media/download/2` }, headers);
    expect(await reply.json()).toMatchObject({
      picture: `${baseUrl}media/download/1`,
      isIconKnown: true,
    });
  });

  it('serves the configuration of the real backend, and no pages of the sample company', async () => {
    const getPath = (path: string) => answer(new Request(new URL(path, baseUrl)));
    const configuration = await getPath('/config/remote.json');
    expect(await configuration.json()).toMatchObject({ path: '/config/remote.json' });
    // The second path looks like a complete address. It must simply be appended to the public
    // site, so that the redirect doesn't lead to another host.
    for (const path of ['terms-of-use', 'https://stranger.example/']) {
      const { headers } = await getPath(`/public/${path}`);
      expect(headers.get('location')).toBe(PUBLIC_SITE + path);
    }
    // These belong to the sample company and its controls, so they don't exist while the backend
    // is a proxy.
    for (const path of ['/__company/received', '/accounts/login']) {
      expect((await getPath(path)).status).toBe(404);
    }
  });

  // Pages such as the survey need their scripts, but downloaded media must not run any. The third
  // path starts like a page and reaches the media folder through encoded slashes, so the check
  // can't rely on how the path begins.
  it.each([
    ['home/take-survey/7', false],
    ['media/download/a.html', true],
    ['home/..%2Fmedia%2Fdownload%2Fa.html', true],
  ])('returns %s with scripts disabled: %s', async (path, isStill) => {
    const { headers } = await answer(new Request(baseUrl + path));
    expect(headers.has('content-security-policy')).toBe(isStill);
  });

  it.each(['https://stranger.example/x', '//stranger.example/x'])(
    'receives a request to the path %s, and no other host does',
    async (path) => {
      const reply = await send(path, {}, { a_t: 'session' });
      expect(await reply.json()).toMatchObject({ path: `/chef/${path}`, a_t: 'session' });
    },
  );
});
