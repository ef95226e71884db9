/*
 * Translates what the widget and its dialogs ask for into requests, and the answers into lists,
 * numbers and ids. Reading methods return observables, while writing ones return promises, or
 * nothing in the case of deleteThread. Files go through HttpClient as form data, the rest through
 * Platform. The one piece of changing state is the uploads map, which lets a picture be attached
 * again without a second upload.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { listOf, numberOf, withLists } from '@app/core/server/answers';
import type { Fields } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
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
    // An answer from which numberOf gets no number counts as 0 per cent.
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
    // Times go out in milliseconds, and one form covers all the users: for the students 1 and 2 it
    // holds userids twice, once with each id.
    const form = {
      type,
      classid,
      startDate: startDate.getTime(),
      endDate: endDate.getTime(),
      userids: idsOf(users),
    };
    return this.post('/assistiveteachingstudents/users/activities', form);
  }

  deleteUserTask(userId: number, task: StudentTask): Promise<string> {
    const { type, classid, instanceid, startDate, endDate } = task;
    // An empty or missing end becomes null, and such a field isn't sent: a task without an end
    // gives userid, type, classid, instanceid and startDate.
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
    // Without a task, classid and type are undefined and drop out of the form. A group goes by its
    // own id instead of its students' ids, and the comparison with undefined lets an id of 0 count
    // as a group. For group 22 this sends title, forumaccess=false and groupids=22.
    const form = {
      title,
      forumaccess: !!task,
      classid: task?.classid,
      type: task?.type,
      ...(groupId === undefined ? { userids: idsOf(students) } : { groupids: groupId }),
    };
    return this.post('/community/thread/create/private', form);
  }

  /** Writes the first message of a thread. Answers with its id. */
  createMessage(threadId: string, text: string): Promise<string> {
    return this.post(`/community/thread/${threadId}/reply`, { text });
  }

  /** Nobody waits for it. */
  deleteThread(threadId: string): void {
    // The method subscribes itself, as it hands nothing back; a failure ends in the log and does
    // not reach the caller.
    this.platform
      .post(`/community/thread/${threadId}/delete`)
      .subscribe({ error: (error) => this.log.warn('error', error) });
  }

  /** Adds a picture to a message. When that has failed, the picture is there already for the next try. */
  async saveUploadedImagesWithReply(messageId: string, file: File): Promise<void> {
    // Looked up by the File object itself, not by its name. A failed upload throws before anything
    // is stored, so the next try uploads again.
    const tmpFile = this.uploads.get(file) ?? (await this.upload(file));
    this.uploads.set(file, tmpFile);
    // '/tmp/a b.png' becomes '/tmp/a%20b.png;', and the form encodes that once more on its way
    // out.
    const form = { filestosave: `${encodeURI(tmpFile)};` };
    await this.post(`/community/v2/message/${messageId}/attachments/upload`, form);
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
    // The type admits null in place of a list, so the answer passes through listOf before a caller
    // sees it.
    return this.platform.get<T[] | null>(path).pipe(map(listOf));
  }

  private post(path: string, form: Fields): Promise<string> {
    // firstValueFrom subscribes at once, so nothing more is needed to send the form; the promise
    // rejects when the request fails.
    return firstValueFrom(this.platform.post(path, form));
  }
}

const idsOf = (users: TeacherStudent[]) => users.map(({ id }) => id);

function uploadOf(file: File): FormData {
  const form = new FormData();
  form.append('file', file);
  return form;
}

/**
 * Rounds down to the second: 1999 becomes 1000.
 */
const wholeSeconds = (date: Date): number => Math.floor(date.getTime() / 1000) * 1000;
