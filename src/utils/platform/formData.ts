import { File } from 'expo-file-system';

type FormFile = { uri: string; name: string; type: string };

/** A multipart form with its fields in order; files are read from the phone's storage while it is sent. */
export async function toFormData(fields: [name: string, value: string | FormFile][]) {
  const form = new FormData();
  for (const [name, value] of fields) form.append(name, (typeof value === 'string' ? value : readable(value)) as string);
  return form;
}

/** `fetch` takes whatever can give its bytes; it refuses React Native's records of `uri`, `name` and `type`. */
const readable = ({ uri, name, type }: FormFile) => ({ name, type, bytes: () => new File(uri).bytes() });
