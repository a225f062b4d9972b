import { Directory, File, Paths } from 'expo-file-system';

const folder = new Directory(Paths.cache, 'Print'); // expo-print writes there too

// The place of a PDF that is handed on.
export function placeFor(name: string) {
  folder.create({ idempotent: true });
  const file = new File(folder, `${name}.pdf`);
  if (file.exists) file.delete();
  return file;
}

export function forgetPdfs() {
  try {
    if (folder.exists) folder.delete();
  } catch (error) {
    console.warn('The PDFs could not be deleted', error);
  }
}
