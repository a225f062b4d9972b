import { File, FileMode, Paths, UploadType } from 'expo-file-system';

export interface FormRequest {
  method: string;
  headers: Record<string, string>;
  body: FormData;
  signal: AbortSignal;
}

// React Native's form, which its types leave out.
interface Form {
  getParts: () => { headers: Record<string, string>; string?: string; uri?: string }[];
}

const portion = 1024 * 1024;

// Expo's `fetch` would hold the form and all its files in memory: it is put together on the disk and sent from there.
export async function sendForm(address: string, { method, headers, body, signal }: FormRequest) {
  const boundary = `quillo-${Date.now()}-${Math.random().toString(36).slice(2)}`;
  const whole = new File(Paths.cache, boundary);
  try {
    await write(body as unknown as Form, boundary, whole).catch(error => {
      throw new Error(`The form could not be put together: ${error}`);
    });
    const answer = await whole
      .upload(address, {
        httpMethod: method as 'POST',
        headers: { ...headers, 'Content-Type': `multipart/form-data; boundary=${boundary}` },
        uploadType: UploadType.BINARY_CONTENT,
        sessionType: 'foreground', // the other kind may send it twice by itself
        signal,
      })
      .catch(error => {
        throw new TypeError(`The line broke: ${error}`); // as `fetch` tells it
      });
    return new Response(answer.body, { status: answer.status });
  } finally {
    if (whole.exists) whole.delete();
  }
}

async function write(form: Form, boundary: string, whole: File) {
  const text = new TextEncoder();
  whole.create();
  const target = whole.open(FileMode.WriteOnly);
  try {
    for (const { headers, string = '', uri } of form.getParts()) {
      const head = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
      await target.writeBytes(text.encode(`--${boundary}\r\n${head.join('')}\r\n${string}`));
      if (uri) await copy(new File(uri), target);
      await target.writeBytes(text.encode('\r\n'));
    }
    await target.writeBytes(text.encode(`--${boundary}--\r\n`));
  } finally {
    target.close();
  }
}

async function copy(file: File, target: ReturnType<File['open']>) {
  const source = file.open(FileMode.ReadOnly);
  try {
    const next = () => source.readBytes(portion);
    for (let bytes = await next(); bytes.length > 0; bytes = await next()) await target.writeBytes(bytes);
  } finally {
    source.close();
  }
}
