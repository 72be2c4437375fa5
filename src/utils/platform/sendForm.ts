type Progress = (sent: number, total: number) => void;

/** Sends a form with news of its progress. Any answer of the server counts as an answer. */
export function sendForm(
  url: string,
  form: FormData,
  headers: Record<string, string>,
  onProgress: Progress,
  signal?: AbortSignal,
) {
  return new Promise<{ status: number; body: string }>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', url);
    // The type is written with the form: it names the boundary between the parts.
    for (const [name, value] of Object.entries(headers))
      if (name.toLowerCase() !== 'content-type') request.setRequestHeader(name, value);
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total);
    request.onload = () => resolve({ status: request.status, body: request.responseText });
    request.onerror = () => reject(new TypeError('Network request failed'));
    request.onabort = () => reject(signal?.reason ?? new Error('Aborted'));
    signal?.addEventListener('abort', () => request.abort());
    request.send(form);
  });
}
