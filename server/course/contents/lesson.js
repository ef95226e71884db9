/*
 * Plays the sections of a page one after the other, and keeps with the platform where the learner is, what
 * they have chosen, and how many answers were right. The page's body says which version of SCORM it speaks.
 */

const VERSIONS = {
  1.2: {
    place: 'API',
    operations: ['LMSInitialize', 'LMSGetValue', 'LMSSetValue', 'LMSCommit', 'LMSFinish'],
    location: 'cmi.core.lesson_location',
    score: 'cmi.core.score.raw',
    // SCORM 1.2 has a single status for being done and for passing, so one value says both.
    complete: (hasPassed) => ({ 'cmi.core.lesson_status': hasPassed ? 'passed' : 'failed' }),
  },
  2004: {
    place: 'API_1484_11',
    operations: ['Initialize', 'GetValue', 'SetValue', 'Commit', 'Terminate'],
    location: 'cmi.location',
    score: 'cmi.score.raw',
    // A failed page is still completed here; the success status alone tells that it was not
    // passed.
    complete: (hasPassed) => ({
      'cmi.completion_status': 'completed',
      'cmi.success_status': hasPassed ? 'passed' : 'failed',
    }),
  },
};

const {
  operations,
  place,
  location: lastPlace,
  score,
  complete,
} = VERSIONS[document.body.dataset.scorm];

/** Whoever plays a content has put the interface on a window around it. */
function findInterface(around) {
  if (around[place]) return around[place];
  return around.parent === around ? undefined : findInterface(around.parent);
}

const api = findInterface(window);
/**
 * Without an interface a call gives an empty text, so the sections still play but nothing is kept.
 */
const call = (operation, ...values) => api?.[operations[operation]](...values) ?? '';
/**
 * These are positions, 0 to 4, so both operations lists above must keep the same order.
 */
const [begin, get, set, save, end] = operations.keys();

const sections = [...document.querySelectorAll('section')];
const choices = [...document.querySelectorAll('input')];
const [back, next] = document.querySelectorAll('nav button');
const page = document.querySelector('output');
let current = 0;
let isOpen = call(begin, '') === 'true';

function show(index) {
  current = Math.min(Math.max(index, 0), sections.length - 1);
  for (const section of sections) section.hidden = section !== sections[current];
  page.value = `${current + 1} / ${sections.length}`;
  back.disabled = current === 0;
  for (const label of next.querySelectorAll('[data-last]')) {
    label.hidden = (label.dataset.last === 'true') !== (current === sections.length - 1);
  }
}

/** Keeps the place and the choices, and closes the session. */
function leave() {
  // The exit message, pagehide and finish can each lead here, so the flag falls first and just one
  // of them saves.
  if (!isOpen) return;
  isOpen = false;
  const chosen = choices.filter(({ checked }) => checked);
  call(set, lastPlace, String(current));
  // Choice b of q1 is kept as q1b, and commas part the entries, so names and values must hold
  // none.
  call(set, 'cmi.suspend_data', chosen.map(({ name, value }) => name + value).join());
  call(save, '');
  call(end, '');
}

function finish() {
  const questions = [...document.querySelectorAll('fieldset[data-right]')];
  // A question without a choice compares undefined with its right answer and so counts as wrong.
  const right = questions.filter(
    (question) => question.querySelector(':checked')?.value === question.dataset.right,
  );
  // 2 of 3 right gives 67, and a page without questions gives 100, which passes the limit of 50
  // below.
  const result = questions.length ? Math.round((100 * right.length) / questions.length) : 100;
  call(set, score, String(result));
  for (const [element, value] of Object.entries(complete(result >= 50))) call(set, element, value);
  // Cleared before leave stores them, so that the next visit starts at the first section with
  // nothing chosen.
  current = 0;
  for (const choice of choices) choice.checked = false;
  leave();
}

back.addEventListener('click', () => show(current - 1));
next.addEventListener('click', () =>
  current < sections.length - 1 ? show(current + 1) : finish(),
);
addEventListener('message', ({ data }) => data?.message === 'TriggerCourseExitEvent' && leave());
addEventListener('pagehide', leave);

const known = call(get, 'cmi.suspend_data').split(',');
for (const choice of choices) choice.checked = known.includes(choice.name + choice.value);
// Should the page have fewer sections than when the place was kept, show limits it: index 7 of 4
// sections becomes 3.
show(Number(call(get, lastPlace)));
for (const message of ['legacyAssessmentPlayerDidInitialize', 'scormApiIntialized']) {
  if (isOpen) parent.postMessage({ message }, location.origin);
}
