import { readFile } from './fileURL';

type FormFile = { uri: string; name: string; type: string };

export async function toFormData(fields: [name: string, value: string | FormFile][]) {
  const form = new FormData();
  for (const [name, value] of fields) {
    if (typeof value === 'string') form.append(name, value);
    else form.append(name, await readFile(value.uri), value.name);
  }
  return form;
}
