/*
 * Runs a package in a frame: gives it both versions of SCORM, keeps what it tells with the platform, and
 * tells the app around when its session begins and ends.
 */

const options = Object.fromEntries(new URLSearchParams(location.search));
const isPreview = options.preview === 'true';
const tell = (message, more) => parent.postMessage({ message, ...more }, '*');

/** What the content has told while it was closing, when the browser refuses to wait for answers. */
let late = Promise.resolve();
let isOpen = false;
let request = '';

function post(path, operation, fields) {
  const isRead = operation === 'getvalue';
  if (isPreview) return isRead ? '' : 'true';
  const address = `${path}/${operation}`;
  const body = new URLSearchParams({ ...fields, componentaccessid: options.componentaccessid });
  try {
    const call = new XMLHttpRequest();
    call.open('POST', address, false);
    call.send(body);
    if (call.status === 200) return call.responseText;
    return isRead ? '' : 'false';
  } catch {
    if (isRead) return '';
    const sent = fetch(address, { method: 'POST', body, keepalive: true });
    late = Promise.allSettled([late, sent]);
    // Several connections would bring the calls in any order.
    const end = performance.now() + 10;
    while (performance.now() < end);
    return 'true';
  }
}

function begin(path, message) {
  const answer = post(path, 'initialize', { param: '', forceresetapi: options.shouldresetapi });
  isOpen = answer === 'true';
  if (isOpen) tell(message);
  return answer;
}

function end(path, operation) {
  const answer = post(path, operation, {});
  if (isOpen)
    late.then(() => tell('scormApiTerminatedOrFinished', { adlNavRequestValue: request }));
  isOpen = false;
  return answer;
}

const calls = (path) => ({
  get: (element) => post(path, 'getvalue', { element }),
  set: (element, value) => {
    if (element === 'adl.nav.request') request = value;
    return post(path, 'setvalue', { element, value });
  },
  commit: () => post(path, 'commit', {}),
  error: () => post(path, 'getlasterror', {}),
  errorText: (code) => post(path, 'geterrorstring', { element: code, errorCode: code }),
});

const of2004 = calls(options.prefix1);
window.API_1484_11 = {
  Initialize: () => begin(options.prefix1, 'scormApi2004Intialized'),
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
  LMSInitialize: () => begin(options.prefix2, 'scormApi1_2Intialized'),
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
frame.onload = () => setTimeout(() => isOpen || tell('delayedOrNoApiInitialization'), 3000);
document.body.append(frame);

addEventListener('message', ({ data, source }) => {
  // The content has words for the app, too.
  if (source === frame.contentWindow && source) parent.postMessage(data, '*');
  if (source !== parent || data?.message !== 'TriggerCourseExitEvent') return;
  // Most packages save when they are closed.
  frame.remove();
  if (isOpen) end(options.prefix1, 'terminate');
});
