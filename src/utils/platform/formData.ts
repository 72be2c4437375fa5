import { File } from 'expo-file-system';

type FormFileFields = { uri: string; name: string; type: string };

/**
 * A multipart form with its fields in order; files are read from the phone's storage while it is sent.
 * `fetch` and `XMLHttpRequest` both take it.
 */
export async function toFormData(fields: [name: string, value: string | FormFileFields][]) {
  const form = new FormData();
  for (const [name, value] of fields)
    form.append(name, (typeof value === 'string' ? value : new FormFile(value)) as string);
  return form;
}

/** `XMLHttpRequest` hands the fields to the phone, which reads the file itself; `fetch` refuses such records unless they give their bytes. */
class FormFile {
  uri: string;
  name: string;
  type: string;

  constructor({ uri, name, type }: FormFileFields) {
    this.uri = uri;
    this.name = name;
    this.type = type;
  }

  bytes() {
    return new File(this.uri).bytes();
  }
}
