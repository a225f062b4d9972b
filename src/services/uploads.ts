// Pictures and videos: the service stores them under the user's rights, so that no storage key is in the app.
import { form, type FormFile } from './form';
import { operation } from './operation';

// `folder` tells what it belongs to ("chats/images/<conversation>"). Answers the public address.
export const uploadMedia = operation({
  call: 'POST uploads',
  request: (file: FormFile, folder: string) => ({ path: '', body: form({ folder, file }) }),
  answer: (body: { url: string }) => body.url,
  isLong: true,
});
