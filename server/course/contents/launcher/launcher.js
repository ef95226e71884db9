/*
 * Runs a package in a frame: gives it both versions of SCORM, keeps what it tells with the platform, and
 * tells the app around when its session begins and ends.
 */

const options = Object.fromEntries(new URLSearchParams(location.search));
const isPreview = options.preview === 'true';
const tell = (message, more) => parent.postMessage({ message, ...more }, '*');

/** Nothing may wait for an answer any more. A browser that allows it couldn't show the page again. */
let isClosing = false;
/** What the content has told while it was closing. */
const late = [];
let sending;
/** How to end the session that the content has open. */
let endSession;
let hasEnded = false;
let request = '';

/** Browsers let so many bytes go on without their page, of all requests together. */
const LIMIT = 60_000;
let onTheWay = 0;

async function send({ address, body }) {
  const size = body.toString().length;
  onTheWay += size;
  try {
    await fetch(address, { method: 'POST', body, keepalive: onTheWay < LIMIT });
  } finally {
    onTheWay -= size;
  }
}

async function sendInTurn() {
  // When the window closes, they are sent in another way.
  await undefined;
  while (late.length) await send(late.shift()).catch(() => undefined);
  sending = undefined;
}

/** Several connections would bring them in any order, and there's no time to wait for answers. */
function sendAllAtOnce() {
  const posts = late.splice(0);
  for (const post of posts) {
    void send(post);
    const end = performance.now() + Math.min(50, 250 / posts.length);
    while (performance.now() < end);
  }
}

function post(path, operation, fields) {
  const failure = operation === 'getvalue' ? '' : 'false';
  if (isPreview) return failure && 'true';
  // Another item may be registered by now.
  if (hasEnded) return failure;
  const address = `${path}/${operation}`;
  const body = new URLSearchParams({ ...fields, componentaccessid: options.componentaccessid });
  try {
    if (sending || isClosing) throw new Error('Others come first');
    const call = new XMLHttpRequest();
    call.open('POST', address, false);
    call.send(body);
    return call.status === 200 ? call.responseText : failure;
  } catch {
    if (!failure) return failure;
    late.push({ address, body });
    sending ??= sendInTurn();
    return 'true';
  }
}

function begin(path, message, operation) {
  const answer = post(path, 'initialize', { param: '', forceresetapi: options.shouldresetapi });
  if (answer === 'true') {
    endSession = () => end(path, operation);
    tell(message);
  }
  return answer;
}

function end(path, operation) {
  const answer = post(path, operation, {});
  if (!endSession) return answer;
  endSession = undefined;
  hasEnded = !isPreview;
  void Promise.resolve(sending).then(() =>
    tell('scormApiTerminatedOrFinished', { adlNavRequestValue: request }),
  );
  return answer;
}

const calls = (path) => ({
  get: (element) => post(path, 'getvalue', { element }),
  set: (element, value) => {
    if (element === 'adl.nav.request') request = value;
    return post(path, 'setvalue', { element, value });
  },
  commit: () => post(path, 'commit', {}),
  error: () => (hasEnded ? '101' : post(path, 'getlasterror', {})),
  errorText: (code) => post(path, 'geterrorstring', { element: code, errorCode: code }),
});

const of2004 = calls(options.prefix1);
window.API_1484_11 = {
  Initialize: () => begin(options.prefix1, 'scormApi2004Intialized', 'terminate'),
  GetValue: of2004.get,
  SetValue: of2004.set,
  Commit: of2004.commit,
  Terminate: () => end(options.prefix1, 'terminate'),
  GetLastError: of2004.error,
  GetErrorString: of2004.errorText,
  GetDiagnostic: of2004.errorText,
};

const of12 = calls(options.prefix2);
window.API = {
  LMSInitialize: () => begin(options.prefix2, 'scormApi1_2Intialized', 'finish'),
  LMSGetValue: of12.get,
  LMSSetValue: of12.set,
  LMSCommit: of12.commit,
  LMSFinish: () => end(options.prefix2, 'finish'),
  LMSGetLastError: of12.error,
  LMSGetErrorString: of12.errorText,
  LMSGetDiagnostic: of12.errorText,
};

const frame = document.createElement('iframe');
frame.title = document.title;
const content = new URL(options.runtimeurl, location.href);
// Whatever else an address could name would run as a page of the platform.
if (content.origin === location.origin) frame.src = content.href;
frame.onload = () => setTimeout(() => endSession || tell('delayedOrNoApiInitialization'), 3000);
document.body.append(frame);

addEventListener('message', ({ data, source }) => {
  // The content has words for the app, too.
  if (source === frame.contentWindow && source) parent.postMessage(data, '*');
  if (source !== parent || data?.message !== 'TriggerCourseExitEvent') return;
  // Most packages save when they are closed, and some on an event that a removed frame doesn't hear.
  frame.contentWindow?.dispatchEvent(new Event('beforeunload'));
  frame.remove();
  endSession?.();
});

addEventListener('pagehide', () => {
  isClosing = true;
  frame.remove();
  sendAllAtOnce();
});
