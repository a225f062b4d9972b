import { File, Paths } from 'expo-file-system';

import { sendForm } from '.';

globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default;

const uploading = jest.spyOn(File.prototype, 'upload');
const { signal } = new AbortController();
const send = (body: FormData) =>
  sendForm('https://quillo.test/posts', {
    method: 'POST',
    headers: { Authorization: 'Bearer t' },
    body,
    signal,
  });

function picked(name: string, bytes: string | Uint8Array, type: string) {
  const file = new File(Paths.cache, name);
  file.writeSync(bytes);
  return { uri: file.uri, name, type } as never;
}

const left = () => Paths.cache.list().map(({ name }) => name);

test('several files go out in one request, each with its name, its type and all of its bytes', async () => {
  const sent: { headers?: object; body: string[] }[] = [];
  uploading.mockImplementation(async function (this: File, _, { headers } = {}) {
    sent.push({ headers, body: (await this.text()).split('\r\n') });
    return { status: 201, body: '{"ok":true}', headers: {} };
  });
  const video = 'frame'.repeat(500_000); // more than is read at once
  const form = new FormData();
  form.append('caption', 'धूप में');
  form.append('files', picked('my court.jpg', 'the pixels', 'image/jpeg'));
  form.append('files', picked('serve.mp4', video, 'video/mp4'));

  const answer = await send(form);

  expect(answer.status).toBe(201);
  expect(await answer.json()).toEqual({ ok: true });
  const [{ headers, body } = { body: [] }] = sent;
  const line = body[0];
  expect(headers).toEqual({
    Authorization: 'Bearer t',
    'Content-Type': `multipart/form-data; boundary=${line?.slice(2)}`,
  });
  expect(body).toEqual([
    line,
    'content-disposition: form-data; name="caption"',
    '',
    'धूप में',
    line,
    'content-disposition: form-data; name="files"; filename="my%20court.jpg"',
    'content-type: image/jpeg',
    '',
    'the pixels',
    line,
    'content-disposition: form-data; name="files"; filename="serve.mp4"',
    'content-type: video/mp4',
    '',
    video,
    `${line}--`,
    '',
  ]);
  expect(left()).toEqual(['my court.jpg', 'serve.mp4']);
});

test('a file that is gone is no broken line, and nothing leaves', async () => {
  const form = new FormData();
  form.append('file', { uri: 'file:///gone.mp4', name: 'gone.mp4', type: 'video/mp4' } as never);
  await expect(send(form)).rejects.toThrow('could not be put together');
  expect(uploading).not.toHaveBeenCalled();
});

test('a line that breaks is told as `fetch` tells it, and leaves no copy behind', async () => {
  const before = left();
  uploading.mockRejectedValue(new Error('Unable to upload a file: timeout'));
  await expect(send(new FormData())).rejects.toBeInstanceOf(TypeError);
  expect(left()).toEqual(before);
});
