import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { whileLost } from '@app/core/requests/another-try';
import { orFind } from '@app/core/requests/or-find';
import { listOf, numberOf, withLists } from '@app/core/server/answers';
import type { Fields } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import { CommunityService } from '@app/social/community';
import { firstValueFrom, map, type Observable } from 'rxjs';
import {
  type Addressee,
  type AvailableCourse,
  type NewAppointment,
  type StudentTask,
  type TeacherStudent,
  type TeacherStudentGroup,
} from './teacher-students';

/** What teachers see of their students, and what they give them to do. */
@Service()
export class TeacherStudentsService {
  private readonly http = inject(HttpClient);
  private readonly community = inject(CommunityService);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);

  /** Where the server keeps pictures until they belong to a message. */
  private readonly uploads = new WeakMap<File, string>();

  getUsers(): Observable<TeacherStudent[]> {
    return this.getList('/assistiveteachingstudents/users');
  }

  getGroups(): Observable<TeacherStudentGroup[]> {
    return this.getList<TeacherStudentGroup>('/assistiveteachingstudents/groups').pipe(
      map((groups) => groups.map((group) => withLists(group, 'users'))),
    );
  }

  getUserTasks(userId: number, includeInactive: boolean): Observable<StudentTask[]> {
    const path = `/assistiveteachingstudents/users/${userId}/tasks`;
    return this.getList(`${path}?includeInactive=${includeInactive}`);
  }

  /** In per cent. */
  getUserTasksProgress(userId: number): Observable<number> {
    return this.platform
      .get(`/assistiveteachingstudents/users/${userId}/tasks/progress`)
      .pipe(map((percent) => numberOf(percent) ?? 0));
  }

  getAvailableUserCourses(): Observable<AvailableCourse[]> {
    return this.getList('/assistiveteachingstudents/users/activities');
  }

  createCourseAccess(
    users: TeacherStudent[],
    startDate: Date,
    endDate: Date,
    { type, classid }: AvailableCourse,
  ): Promise<string> {
    const form = {
      type,
      classid,
      startDate: startDate.getTime(),
      endDate: endDate.getTime(),
      userids: idsOf(users),
    };
    // The server gives it to all of them, or to nobody.
    const isGiven = (task: StudentTask) =>
      task.type === type &&
      task.classid === classid &&
      new Date(task.endDate ?? NaN).toDateString() === endDate.toDateString();
    const look = this.getUserTasks(users[0]!.id, true).pipe(
      map((tasks) => (tasks.some(isGiven) ? 'given' : undefined)),
    );
    return this.post('/assistiveteachingstudents/users/activities', form, look);
  }

  deleteUserTask(userId: number, task: StudentTask): Promise<string> {
    const { type, classid, instanceid, startDate, endDate } = task;
    return this.post('/assistiveteachingstudents/users/task/delete', {
      userid: userId,
      type,
      classid,
      instanceid,
      startDate,
      endDate: endDate || null,
    });
  }

  /** Opens a thread that only these students see, about a task or not. Answers with its id. */
  createThread(
    { students, groupId }: Addressee,
    title: string,
    task?: Pick<StudentTask, 'classid' | 'type'>,
  ): Promise<string> {
    const form = {
      title,
      forumaccess: !!task,
      classid: task?.classid,
      type: task?.type,
      ...(groupId === undefined ? { userids: idsOf(students) } : { groupids: groupId }),
    };
    const look = this.community.getThreads$().pipe(
      map((threads) => threads.find((one) => one.title === title && !one.lastmessagetext)),
      map((thread) => thread && String(thread.id)),
    );
    return this.post('/community/thread/create/private', form, look);
  }

  /** Writes the first message of a thread. Answers with its id. */
  createMessage(threadId: string, text: string): Promise<string> {
    const look = this.community
      .getThread$(Number(threadId))
      .pipe(map(({ post }) => (post.text ? String(post.id) : undefined)));
    return this.post(`/community/thread/${threadId}/reply`, { text }, look);
  }

  /** Nobody waits for it: without a line, it's done later. */
  deleteThread(threadId: string): void {
    this.platform
      .post(`/community/thread/${threadId}/delete`)
      .pipe(whileLost())
      .subscribe({ error: (error) => this.log.warn('error', error) });
  }

  /**
   * Adds a picture to a message. When that has failed, the picture is there already for the next try. With
   * the thread and the text that were sent, a lost answer is looked for in the thread's first message.
   */
  async saveUploadedImagesWithReply(
    messageId: string,
    file: File,
    sent?: { threadId: string; text: string },
  ): Promise<void> {
    const tmpFile = this.uploads.get(file) ?? (await this.upload(file));
    this.uploads.set(file, tmpFile);
    const look =
      sent &&
      this.community
        .getThread$(Number(sent.threadId))
        .pipe(
          map(({ post }) =>
            picturesIn(post.text) > picturesIn(sent.text) ? messageId : undefined,
          ),
        );
    const form = { filestosave: `${encodeURI(tmpFile)};` };
    await this.post(`/community/v2/message/${messageId}/attachments/upload`, form, look);
  }

  /** Gives a thread its picture. @public */
  async uploadThumbnail(threadId: string, file?: File): Promise<string> {
    if (!file) return 'no file';
    const url = this.platform.url(`/community/thread/${threadId}/thumbnail`);
    return firstValueFrom(this.http.post(url, uploadOf(file), { responseType: 'text' }));
  }

  createAppointment({ students }: Addressee, appointment: NewAppointment): Promise<string> {
    const { title, message, place, start, end, allDay } = appointment;
    return this.post('/calendar/create', {
      title,
      message,
      place,
      startDateMillis: wholeSeconds(start),
      allDay,
      userids: idsOf(students),
      endDateMillis: wholeSeconds(end),
    });
  }

  private async upload(file: File): Promise<string> {
    const url = this.platform.url('/community/v2/uploadmedia');
    const answer = this.http.post<{ tmpFile: string }>(url, uploadOf(file));
    return (await firstValueFrom(answer)).tmpFile;
  }

  private getList<T>(path: string): Observable<NonNullable<T>[]> {
    return this.platform.get<T[] | null>(path).pipe(map(listOf));
  }

  /** When only the answer was lost, `look` finds what it would have been. */
  private post(path: string, form: Fields, look?: Observable<string | undefined>): Promise<string> {
    const answer = this.platform.post(path, form);
    return firstValueFrom(look ? answer.pipe(orFind(look)) : answer);
  }
}

const idsOf = (users: TeacherStudent[]) => users.map(({ id }) => id);

const picturesIn = (html: string) => html.split('<img').length - 1;

function uploadOf(file: File): FormData {
  const form = new FormData();
  form.append('file', file);
  return form;
}

const wholeSeconds = (date: Date): number => Math.floor(date.getTime() / 1000) * 1000;
