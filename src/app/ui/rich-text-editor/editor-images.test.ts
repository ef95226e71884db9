/*
 * Runs the insertion of a phone picture against a faked camera, file system and HTTP backend. One
 * log collects the broadcast events and the inserted content, so a single comparison checks both
 * what happened and in which order.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventsService } from '@app/core/events/events.service';
import { usePhoneBridge } from '@testing/phone-bridge';
import type { Editor } from 'hugerte';
import { EditorImages } from './editor-images';

describe('EditorImages', () => {
  const provider = {
    getWebserviceUploadPath: () => '/upload',
    getTargetWidth: () => 300,
    getTargetHeight: () => 200,
  };

  function setUp(getPicture: () => Promise<string>) {
    const camera = { getPicture: vi.fn(getPicture) };
    const read = async () => new File(['pixels'], 'photo.jpg');
    usePhoneBridge({ camera, fileSystem: { read, write: vi.fn() } });
    TestBed.configureTestingModule({
      providers: [provideHttpClientTesting()],
    });
    const log: string[] = [];
    const events = TestBed.inject(EventsService);
    events.on('tinyIsInsertingImage', () => log.push('begins'));
    events.on('tinyDoneInsertingImage', () => log.push('ends'));
    // Holds just the members that the insertion touches. As `createHTML` returns the bare address,
    // the log shows what the image would refer to.
    const editor = {
      removed: false,
      focus: () => undefined,
      setProgressState: () => undefined,
      dom: { createHTML: (_tag: string, { src }: { src: string }) => src },
      insertContent: (content: string) => log.push(content),
    };
    return { camera, editor, log };
  }

  it.each([
    ['stands in the text', false, ['begins', 'https://velmora.test:443/vfs/1.jpg', 'ends']],
    ['comes too late for an editor that is gone', true, ['begins', 'ends']],
  ])('a picture from the phone %s', async (_case, removed, expected) => {
    const { camera, editor, log } = setUp(async () => 'file:///photo.jpg');
    const done = TestBed.inject(EditorImages).userInsertPicture(
      editor as unknown as Editor,
      provider,
    );
    const server = TestBed.inject(HttpTestingController);
    // The request goes out only after the promises of the camera and the file have settled, hence
    // the polling.
    const request = await vi.waitFor(() => server.expectOne('/upload'));
    // Set between the request and its answer, as when the user leaves the screen during the
    // upload.
    editor.removed = removed;
    request.flush('/1.jpg');
    await done;
    expect(log).toEqual(expected);
    // The call names no source, so the method's default has to arrive here, together with the
    // provider's sizes.
    expect(camera.getPicture).toHaveBeenCalledWith(
      expect.objectContaining({ sourceType: 1, targetWidth: 300, targetHeight: 200 }),
    );
  });

  it('always says that it has ended, also when the user takes no picture', async () => {
    // The promise still resolves, because the insertion handles the failure itself.
    const { editor, log } = setUp(() => Promise.reject('no image selected'));
    await TestBed.inject(EditorImages).userInsertPicture(editor as unknown as Editor, provider);
    expect(log).toEqual(['begins', 'ends']);
  });
});
