/*
 * Sends requests about shared files, assignments and notes, and remembers which folders are open.
 * Most methods return a promise, made from the first answer by the private get and upload;
 * getTheFile and getCategoriesTags hand on the observable itself. The state of the folders goes to
 * RuntimeService as JSON text and comes back as text, so the caller has to parse it.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom, type Observable } from 'rxjs';
import type { FileCategory, FileEntry, FileSharingTag, PageNote } from './file-sharing';

/**
 * Every key has to begin with "filesharing", which the compiler checks. The expanded ids and the
 * tree state go to the same store, so they need different keys or one overwrites the other.
 */
type FolderStateKey = `filesharing${string}`;

/**
 * Shared files as front end 1 knows them. The readers ask it how a file may be used, and for the user's
 * notes on its pages.
 * @public
 */
@Service()
export class FileSharingWebServices {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);
  private readonly runtime = inject(RuntimeService);

  get webserviceUrl(): string {
    return this.coreWebServices.cwsUrlPrefix;
  }

  // Files

  async getFile(id: number): Promise<FileEntry> {
    return neededRecordOf(await this.get<FileEntry | null>(`/filesharing/v2/file/${id}`));
  }

  /** The answer of the last visit first, when there is one, and then the fresh one. */
  getTheFile(id: number): Observable<FileEntry> {
    // May emit more than once, so a caller that takes only the first value can end up with the
    // older answer.
    return this.platform.cached(`/filesharing/v2/file/${id}`);
  }

  updateTracking(fileId: number): Promise<unknown> {
    return this.get(`/filesharing/v2/updatetracking/${fileId}`);
  }

  getConnectToCommunity(id: number): Promise<unknown> {
    return this.get(`/filesharing/v2/connectToCommunity/${id}`);
  }

  uploadFile(categoryId: number, { files }: HTMLInputElement): Promise<unknown> {
    // Only the first chosen file is sent. An input that isn't for files has null here, hence the
    // optional access.
    return this.upload(`/filesharing/v2/upload/${categoryId}`, files?.[0]);
  }

  /**
   * Takes the first file of the array and leaves the rest. It belongs to an assignment, not to a
   * folder.
   */
  uploadFileDesktop([file]: File[], assignmentId: number): Promise<unknown> {
    return this.upload(`/assignment/${assignmentId}/uploadassignment`, file);
  }

  deleteAssignmentFile(fileId: number): Promise<unknown> {
    const url = this.platform.url(`/assignment/deletefile/${fileId}`);
    return firstValueFrom(this.http.post(url, null));
  }

  // Folders and tags

  getCategoryEntries(
    categoryId: number,
    type: string,
    synthetic?: string | boolean,
    groupId?: number,
  ): Promise<unknown> {
    // Spreading a falsy value adds nothing, so an empty or false synthetic and a groupId of 0 are
    // left out of the request. A groupId of 4 without synthetic gives type and groupId alone.
    const params = { type, ...(synthetic && { synthetic }), ...(groupId && { groupId }) };
    return this.get(`/filesharing/v2/category/${categoryId}`, params);
  }

  getCategoryEntriesByTagId(tagId: number): Promise<unknown> {
    return this.get(`/filesharing/v2/categories/${tagId}`);
  }

  getCategoriesTags(): Observable<FileSharingTag[]> {
    return this.platform.get<FileSharingTag[]>('/filesharing/v2/categories/tags');
  }

  getCategories(ids: number[]): Promise<FileCategory[]> {
    return this.get(`/filesharing/v2/fullcategory?${ids.map((id) => `ids=${id}`).join('&')}`);
  }

  generateCategoryAsZip({ id }: Pick<FileCategory, 'id'>): Promise<unknown> {
    return this.get(`/filesharing/v2/generatezip?categoryId=${id}`);
  }

  // Which folders are open, as JSON text

  updateCurrentExpandedCategoryIdList(key: FolderStateKey, ids: number[]): void {
    // An empty array is kept as "[]", which differs from the undefined of a key that was never
    // set.
    this.runtime.setValueWithKey(key, JSON.stringify(ids));
  }

  getCurrentExpandedCategoryidList(key: FolderStateKey): string | undefined {
    return this.runtime.getValueForKey(key);
  }

  updateTreeState(key: FolderStateKey, state: unknown): void {
    this.runtime.setValueWithKey(key, JSON.stringify(state));
  }

  getTreeState(key: FolderStateKey): string | undefined {
    return this.runtime.getValueForKey(key);
  }

  /** Forgets whatever has one of these texts in its key. */
  purgeCaches(texts: string[]): void {
    // The texts are looked for within the keys, so a short one takes more with it: "filesharing"
    // also removes the open folders kept above.
    for (const text of texts) this.runtime.deleteEntriesContainingString(text);
  }

  // Notes

  /** Those on all pages. */
  async getNotes(fileId: number): Promise<PageNote[]> {
    const params = { type: 'FILESHARING', classid: fileId };
    return listOf(await this.get<PageNote[] | null>('/activities/notes/', params));
  }

  /** A page has one note: another text takes its place. */
  addNoteToPage(fileId: number, page: number, text: string): Promise<PageNote> {
    // The page stands in the path twice: page 3 of file 12 gives
    // "/activities/notes/FILESHARING/12/3/3/".
    const path = `/activities/notes/FILESHARING/${fileId}/${page}/${page}/`;
    const form = { note: text, active: true, ongoing: false };
    return firstValueFrom(this.platform.postForJson<PageNote>(path, form));
  }

  private get<T>(path: string, params?: Record<string, string | number | boolean>): Promise<T> {
    // The promise rejects when the request fails, and also when the observable completes without a
    // value.
    return firstValueFrom(this.platform.get<T>(path, params));
  }

  private upload(path: string, file?: File): Promise<unknown> {
    const form = new FormData();
    if (file) form.append('file', file);
    const url = this.platform.url(path);
    // No Content-Type is set, because the browser has to add it along with the boundary that
    // separates the parts of the form.
    return firstValueFrom(this.http.post(url, form, { headers: { Accept: '*/*' } }));
  }
}
