/*
 * Checks how the forum service reads the ids in answers and what forms it sends, against a fake
 * server that records the requests. `start` sets up a fresh service for each test, with the
 * answers that the test needs.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { fakeServer, formIn } from '@testing/server';
import { CommunityForumService } from './community-forum.service';

describe('the older requests about the community', () => {
  const start = (answers: Record<string, unknown>) => {
    const { provider, requests } = fakeServer(answers);
    TestBed.configureTestingModule({ providers: [provider] });
    return { service: TestBed.inject(CommunityForumService), requests };
  };

  // 0 is no id, and "done" holds no number; both come out as -1.
  it.each([
    { answer: '71', id: 71 },
    { answer: '0', id: -1 },
    { answer: 'done', id: -1 },
  ])('finds the new thread in the answer $answer', async ({ answer, id }) => {
    const { service } = start({ '/forum/5/createthread': answer });
    expect(await service.createThread(5, 'Tea', 'Who?')).toBe(id);
  });

  it('tells a new message from an answer and from a change', async () => {
    const { service, requests } = start({
      '/reply': '8',
      '/reply/message/8': '',
      '/threads/3': 500,
    });
    await service.createMessage('New', 3);
    await service.replyMessage('Reply', 3, 8, 'New');
    await service.editMessage('Changed', 3, 8);
    // The reply keeps `messageid` at -1, since the message it answers is named in the path. Only
    // the change carries the 8 in its form.
    expect(requests.map(formIn)).toMatchObject([
      { text: 'New', edit: 'false', messageid: '-1' },
      { text: 'Reply', edit: 'false', messageid: '-1', parenttext: 'New' },
      { text: 'Changed', edit: 'true', messageid: '8', editreason: "'None given'" },
    ]);
    // Logging the failure on the way must not swallow or replace it.
    await expect(service.getThread(3)).rejects.toBeInstanceOf(HttpErrorResponse);
  });
});
