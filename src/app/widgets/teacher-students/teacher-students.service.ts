import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, numberOf, withLists } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { firstValueFrom, map, type Observable } from 'rxjs';
import {
  type Addressee,
  type AvailableCourse,
  type NewAppointment,
  type StudentTask,
  type TeacherStudent,
  type TeacherStudentGroup,
} from './teacher-students';

type Form = [name: string, value: string | number | boolean][];

/** What teachers see of their students, and what they give them to do. */
@Service()
export class TeacherStudentsService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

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
    return this.get(`/assistiveteachingstudents/users/${userId}/tasks/progress`).pipe(
      map((percent) => numberOf(percent) ?? 0),
    );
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
    return this.post('/assistiveteachingstudents/users/activities', [
      ['type', type],
      ['classid', classid],
      ['startDate', startDate.getTime()],
      ['endDate', endDate.getTime()],
      ...idsOf(users),
    ]);
  }

  deleteUserTask(userId: number, task: StudentTask): Promise<string> {
    const { type, classid, instanceid, startDate, endDate } = task;
    return this.post('/assistiveteachingstudents/users/task/delete', [
      ['userid', userId],
      ['type', type],
      ['classid', classid],
      ['instanceid', instanceid],
      ['startDate', startDate],
      ...(endDate ? [['endDate', endDate] satisfies Form[number]] : []),
    ]);
  }

  /** Opens a thread that only these students see, about a task or not. Answers with its id. */
  createThread(
    { students, groupId }: Addressee,
    title: string,
    task?: Pick<StudentTask, 'classid' | 'type'>,
  ): Promise<string> {
    return this.post('/community/thread/create/private', [
      ['title', title],
      ['forumaccess', !!task],
      ...(task
        ? ([
            ['classid', task.classid],
            ['type', task.type],
          ] satisfies Form)
        : []),
      ...(groupId === undefined ? idsOf(students) : ([['groupids', groupId]] satisfies Form)),
    ]);
  }

  /** Answers with the message's id. */
  createMessage(threadId: string, text: string): Promise<string> {
    return this.post(`/community/thread/${threadId}/reply`, [['text', text]]);
  }

  /** Adds a picture to a message. When that has failed, the picture is there already for the next try. */
  async saveUploadedImagesWithReply(messageId: string, file: File): Promise<void> {
    const tmpFile = this.uploads.get(file) ?? (await this.upload(file));
    this.uploads.set(file, tmpFile);
    await this.post(`/community/v2/message/${messageId}/attachments/upload`, [
      ['filestosave', `${encodeURI(tmpFile)};`],
    ]);
  }

  /** Gives a thread its picture. */
  async uploadThumbnail(threadId: string, file?: File): Promise<string> {
    if (!file) return 'no file';
    const url = this.url(`/community/thread/${threadId}/thumbnail`);
    return firstValueFrom(this.http.post(url, uploadOf(file), { responseType: 'text' }));
  }

  createAppointment({ students }: Addressee, appointment: NewAppointment): Promise<string> {
    const { title, message, place, start, end, allDay } = appointment;
    return this.post('/calendar/create', [
      ['title', title],
      ['message', message],
      ['place', place],
      ['startDateMillis', wholeSeconds(start)],
      ['allDay', allDay],
      ...idsOf(students),
      ['endDateMillis', wholeSeconds(end)],
    ]);
  }

  private async upload(file: File): Promise<string> {
    const { tmpFile } = await firstValueFrom(
      this.http.post<{ tmpFile: string }>(this.url('/community/v2/uploadmedia'), uploadOf(file)),
    );
    return tmpFile;
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }

  private getList<T>(path: string): Observable<NonNullable<T>[]> {
    return this.get<T[] | null>(path).pipe(map(listOf));
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.url(path));
  }

  private post(path: string, form: Form): Promise<string> {
    const body = new URLSearchParams(form.map(([name, value]) => [name, String(value)]));
    return firstValueFrom(
      this.http.post(this.url(path), body, { headers: formHeaders(), responseType: 'text' }),
    );
  }
}

const idsOf = (users: TeacherStudent[]): Form => users.map(({ id }) => ['userids', id]);

function uploadOf(file: File): FormData {
  const form = new FormData();
  form.append('file', file);
  return form;
}

const wholeSeconds = (date: Date): number => Math.floor(date.getTime() / 1000) * 1000;
