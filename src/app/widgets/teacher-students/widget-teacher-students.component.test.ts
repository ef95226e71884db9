/*
 * Drives the whole widget through its page, with made-up server answers, and judges it mainly by
 * the forms that were posted. open() starts the widget with default answers that a test may
 * replace, and sent() gives the bodies posted to an address. Some answers are functions over a
 * variable of the test, so a request can fail at first and succeed once the variable is switched.
 * Buttons and fields are found by their text keys or titles.
 */
import type { HttpRequest } from '@angular/common/http';
import { button, enter, field, press } from '@testing/page';
import { openWidget } from '@testing/widget';
import type { StudentTask, TeacherStudent } from './teacher-students';
import { WidgetTeacherStudentsComponent } from './widget-teacher-students.component';

const maya: TeacherStudent = { id: 1, name: 'Maya', username: 'maya', profileImage: '' };
const owen: TeacherStudent = { ...maya, id: 2, name: 'Owen' };
/**
 * The count is one higher than the users listed, which TeacherStudentGroup allows.
 */
const leeds = { id: 22, title: 'Leeds', userCount: 3, users: [maya, owen] };
const nets = { title: 'Nets', type: 'SEQUENCER', classid: 5 };
const knots = { ...nets, title: 'Knots', classid: 6 };
/**
 * Has no endDate, so the form that deletes it carries none either.
 */
const task: StudentTask = {
  ...nets,
  open: true,
  status: 'IN_PROGRESS',
  statusText: '',
  startDate: 1000,
  instanceid: 50,
};

describe('WidgetTeacherStudentsComponent', () => {
  async function open(answers: Record<string, unknown> = {}) {
    // The answers of a test come last and so replace a default under the same key. The address of
    // the courses serves two purposes: GET lists them, and a POST gives access.
    const widget = openWidget(WidgetTeacherStudentsComponent, {
      '/assistiveteachingstudents/users': [maya],
      '/groups': [leeds],
      '/users/activities': (request: HttpRequest<unknown>) =>
        request.method === 'GET' ? [nets, knots] : '{}',
      ...answers,
    });
    await widget.find('section');
    /** The forms that went to this address. */
    const sent = (end: string) =>
      widget.requests
        .filter(({ url, method }) => url.endsWith(end) && method === 'POST')
        .map(({ body }) => String(body));
    return { ...widget, sent };
  }
  const isClosed = () =>
    vi.waitFor(() => expect(document.querySelector('[role=dialog]')).toBeNull());
  /** The button does nothing until the last attempt has ended. */
  const pressAgain = (hasSent: () => void) =>
    vi.waitFor(async () => {
      await press('create');
      hasSent();
    });

  function choosePicture() {
    const chooser = document.querySelector<HTMLInputElement>('input[type=file]')!;
    const picture = new File(['PNG'], 'a b.png', { type: 'image/png' });
    // The files of an input can't be filled with a plain array, so a property on the element
    // itself hides the real one. It can be defined once per element; a second call on the same
    // input would throw.
    Object.defineProperty(chooser, 'files', { value: [picture] });
    chooser.dispatchEvent(new Event('change'));
  }

  // Three attempts: the first makes thread 70 and fails at the message, the second gets message 71
  // and uploads the picture but fails at attaching it, the third has just the attaching left.
  // Hence one thread, two replies, one upload and two attachments.
  it('keeps a message that was not taken, and sends only what is missing', async () => {
    let works = false;
    let attaches = false;
    const { find, sent } = await open({
      '/create/private': '70',
      '/thread/70/reply': () => (works ? '71' : 500),
      '/uploadmedia': { tmpFile: '/tmp/a b.png' },
      '/message/71/attachments/upload': () => (attaches ? '{}' : 500),
    });
    await press('groups');
    await find('[aria-label=Leeds]');
    await press('new_thread');
    const title = await field('thread_title');
    enter(title, 'Well done');
    choosePicture();
    await press('create');
    await vi.waitFor(() => expect(sent('/reply')).toHaveLength(1));
    // Another title would not be sent.
    await vi.waitFor(() => expect(title.closest('vl-line-field')).toHaveProperty('inert', true));
    works = true;
    await pressAgain(() => expect(sent('/reply')).toHaveLength(2));
    await vi.waitFor(() => expect(sent('/attachments/upload')).toHaveLength(1));
    attaches = true;
    await pressAgain(() => expect(sent('/attachments/upload')).toHaveLength(2));
    await isClosed();
    expect(sent('/uploadmedia')).toHaveLength(1);
    expect(sent('/create/private')).toEqual(['title=Well%20done&forumaccess=false&groupids=22']);
    // Encoded twice: encodeURI makes the space %20, then the form turns its percent sign into %25,
    // which gives %2520.
    expect(sent('/attachments/upload')[1]).toBe('filestosave=%2Ftmp%2Fa%2520b.png%3B');
  });

  it('leaves no thread without a message', async () => {
    const { sent } = await open({
      '/create/private': '70',
      '/thread/70/reply': 500,
      '/thread/70/delete': 'true',
    });
    await press('new_thread');
    enter(await field('thread_title'), 'Well done');
    await press('create');
    await press('X');
    // The dialog is still open and could try again with thread 70, so the thread has to stay until
    // the cancel below.
    expect(sent('/thread/70/delete')).toEqual([]);
    await press('cancel');
    await vi.waitFor(() => expect(sent('/thread/70/delete')).toHaveLength(1));
  });

  it('no longer waits for the network after "Cancel", or the next text would go out', async () => {
    await open();
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    // In the second round the create button has to become enabled again, although the first run
    // never got through.
    for (const title of ['Well done', 'Half a']) {
      await press('new_thread');
      enter(await field('thread_title'), title);
      await vi.waitFor(async () => expect((await button('create')).disabled).toBe(false));
      await press('create');
      await press('cancel');
      await isClosed();
    }
  });

  it('gives each chosen course once, also when one was refused at first', async () => {
    let works = false;
    const { find, sent } = await open({
      '/users/activities': ({ method, body }: HttpRequest<unknown>) => {
        if (method === 'GET') return [nets, knots];
        // Nets, with classid 5, is taken at once; Knots, with classid 6, is refused until works is
        // true.
        return works || String(body).includes('classid=5') ? '{}' : 500;
      },
    });
    await press('groups');
    await find('[aria-label=Leeds]');
    await press('add_course');
    await press('next_page');
    for (const title of ['Nets', 'Knots']) (await field(title)).click();
    enter(await field('end_date'), '12/31/2040');
    await press('create');
    await vi.waitFor(() => expect(sent('/users/activities')).toHaveLength(2));
    works = true;
    await pressAgain(() => expect(sent('/users/activities')).toHaveLength(3));
    await isClosed();
    const forms = sent('/users/activities').map((form) => new URLSearchParams(form));
    // Two posts in the first attempt and one in the second: 5 isn't sent again.
    expect(forms.map((form) => form.get('classid'))).toEqual(['5', '6', '6']);
    expect(forms[2]!.getAll('userids')).toEqual(['1', '2']);
    // The last day is theirs, too.
    expect(Number(forms[2]!.get('endDate')) + 1).toBe(new Date(2041, 0, 1).getTime());
  });

  it('makes an appointment only for a time that there is', async () => {
    const { sent } = await open({ '/calendar/create': '{}' });
    await press('create_appointment');
    enter(await field('appointment_title'), 'The window');
    enter(await field('place'), 'In the shop');
    const hour = document.querySelector<HTMLInputElement>('input[type=number]')!;
    enter(hour, '24');
    await vi.waitFor(async () => expect((await button('create')).disabled).toBe(true));
    // For a whole day the hour doesn't count, so the 24 entered above no longer stands in the way.
    (await field('all_day')).click();
    // The last day goes along.
    enter(await field('start_date'), '12/31/2040');
    await press('create');
    await isClosed();
    const form = new URLSearchParams(sent('/calendar/create')[0]);
    // A whole day is sent as noon, local time, and its end is the same moment.
    expect(form.get('startDateMillis')).toBe(String(new Date(2040, 11, 31, 12).getTime()));
    expect(form.get('endDateMillis')).toBe(form.get('startDateMillis'));
    expect([...form.keys()]).toEqual([
      'title',
      'message',
      'place',
      'startDateMillis',
      'allDay',
      'userids',
      'endDateMillis',
    ]);
  });

  it('lets the end of an appointment go along when its start is moved past it', async () => {
    const { sent } = await open({ '/calendar/create': '{}' });
    await press('create_appointment');
    enter(await field('appointment_title'), 'The window');
    enter(await field('place'), 'In the shop');
    const hour = document.querySelector<HTMLInputElement>('input[type=number]')!;
    enter(hour, '23');
    // Back from 23 to 10, which must leave the end one hour after the new start, not where 23 had
    // pushed it.
    enter(hour, '10');
    await press('create');
    await isClosed();
    const form = new URLSearchParams(sent('/calendar/create')[0]);
    const [start, end] = ['startDateMillis', 'endDateMillis'].map((name) => Number(form.get(name)));
    expect(new Date(start!).getHours()).toBe(10);
    expect(Math.round((end! - start!) / 60_000)).toBe(60);
  });

  it('takes a task from the student whose tasks are open, once the teacher is sure', async () => {
    // One answer for each loading of the tasks: the opening, the reload after the removal, which
    // fails, and the one after "Try again", with the task gone.
    const lists: unknown[] = [[task], 500, []];
    const { sent } = await open({
      '/users/1/tasks': () => lists.shift(),
      '/tasks/progress': '40',
      '/task/delete': '{}',
    });
    await press('tasks');
    await press('remove_student_task: Nets');
    // This button belongs to the question; the one before it, with the title in its name, belongs
    // to the task.
    await press('remove_student_task');
    await vi.waitFor(() =>
      expect(sent('/task/delete')).toEqual([
        'userid=1&type=SEQUENCER&classid=5&instanceid=50&startDate=1000',
      ]),
    );
    await press('Try again');
    await vi.waitFor(() =>
      expect(document.querySelector('[aria-label="remove_student_task: Nets"]')).toBeNull(),
    );
  });
});
