import type { IncomingMessage, ServerResponse } from 'node:http';
import { readFile } from 'node:fs/promises';
import { json } from 'node:stream/consumers';
import { drawing } from './drawings';
import type { StandIn } from './http';
import { addTrial, clearTrials, type Trial } from './trials';

const send = (response: ServerResponse, type: string, content: string | Uint8Array) => {
  response.writeHead(200, { 'Content-Type': type }).end(content);
  return true;
};

const escape = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`);

/** What isn't part of the real servers: pictures, the mail that was sent, trials, a fresh start. */
export async function tools(standIn: StandIn, request: IncomingMessage, response: ServerResponse, { pathname }: URL) {
  const { world } = standIn;
  if (pathname.startsWith('/files/')) {
    const file = world.files.get(pathname.slice('/files/'.length));
    return Boolean(file && send(response, file.type, file.bytes));
  }
  if (pathname.startsWith('/drawings/')) return send(response, 'image/svg+xml', drawing(decodeURIComponent(pathname.slice('/drawings/'.length))));
  if (pathname.startsWith('/braintree/')) return send(response, 'text/javascript', await readFile(new URL('braintree.js', import.meta.url)));
  if (pathname === '/stand-in/mail') {
    const mails = world.mails.map(({ to, subject, text, link }) => `<article><h2>${escape(subject)}</h2><p>To ${escape(to)}</p><p>${escape(text)}</p>${link ? `<a href="${escape(link)}">${escape(link)}</a>` : ''}</article>`);
    return send(response, 'text/html; charset=utf-8', `<!doctype html><title>Mail</title><meta name="viewport" content="width=device-width"><h1>Mail sent by the stand-in server</h1>${mails.reverse().join('<hr>') || 'None so far.'}`);
  }
  if (request.method !== 'POST') return false;
  if (pathname === '/stand-in/restart') {
    standIn.restart();
    return send(response, 'application/json', '{}');
  }
  if (pathname === '/stand-in/trials') {
    clearTrials(world);
    for (const trial of await json(request) as Partial<Trial>[]) addTrial(world, trial);
    return send(response, 'application/json', '{}');
  }
  return false;
}
