import { bytesAt, fileOf } from './asFile';
import { asJpeg } from './asJpeg';
import { withoutNotes } from './withoutNotes';

// A picked picture as a multipart form takes it. It never tells where it was taken: what can't be freed of that is drawn
// anew, as an iPhone's own kind, which most others can't show anyway.
export async function asPicture(uri: string, name: string, type: string) {
  const bytes = withoutNotes(await bytesAt(uri));
  if (bytes) return fileOf(bytes, name, type);
  return (await asJpeg(uri, name.replace(/(\.\w+)?$/, '.jpg'))).file;
}
