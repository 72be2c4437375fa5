import type { IncomingMessage, ServerResponse } from 'node:http';
import { readFile } from 'node:fs/promises';
import { buffer, json } from 'node:stream/consumers';
import type { StoredFile } from './arrival';
import { drawing, escape } from './drawings';
import { examBoardPage } from './examBoardPages';
import { examsPage } from './examsPage';
import type { StandIn } from './http';
import { peoplePage } from './peoplePage';
import { sendPushes } from './pushes';
import { addTrial, clearTrials, type Trial } from './trials';
import { newsPage } from './world/articles';
import { settleOrder } from './world/orders';
import type { Lang } from './world/texts';
import { FILM } from './world/works';

const send = (response: ServerResponse, type: string, content: string | Uint8Array) => {
  response.writeHead(200, { 'Content-Type': type }).end(content);
  return true;
};

/** A file, or the part of it that a player asks for. */
function sendFile(request: IncomingMessage, response: ServerResponse, { type, bytes }: Omit<StoredFile, 'name'>) {
  const [, from = '0', to = ''] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const [start, end] = [Number(from), Math.min(Number(to || Infinity), bytes.length - 1)];
  if (start > end) response.writeHead(416).end();
  else
    response
      .writeHead(request.headers.range ? 206 : 200, {
        'Content-Type': type,
        'Content-Length': end - start + 1,
        'Content-Range': `bytes ${start}-${end}/${bytes.length}`,
        'Accept-Ranges': 'bytes',
      })
      .end(bytes.subarray(start, end + 1));
  return true;
}
const done = (response: ServerResponse) => send(response, 'application/json', '{}');

const page = (response: ServerResponse, title: string, content: string) =>
  send(
    response,
    'text/html; charset=utf-8',
    `<!doctype html><title>${title}</title><meta name="viewport" content="width=device-width"><h1>${title}</h1>${content}`,
  );

/** What a conference server brings for its pages: its settings and its library. */
async function conferenceScript(name: string) {
  if (name === 'config.js') return 'var config = {};';
  const files = [
    new URL('client-dist/socket.io.min.js', import.meta.resolve('socket.io/package.json')),
    new URL('conference.js', import.meta.url),
  ];
  return (await Promise.all(files.map(file => readFile(file)))).join('\n');
}

/** Pages of the platform's web site that aren't links into the app. */
const sitePages = ['start', 'policies', 'terms', 'login', 'shop'];

/** What isn't part of the real servers' API: pictures, web pages, people who do things, the mail that was sent, trials, a fresh start. */
export async function tools(
  standIn: StandIn,
  request: IncomingMessage,
  response: ServerResponse,
  { pathname, searchParams, href, origin }: URL,
) {
  const { world } = standIn;
  const [, folder, ...rest] = pathname.split('/');
  const name = decodeURIComponent(rest.join('/'));

  if (folder === 'photos' && !world.personByToken(request.headers.authorization?.replace('Bearer ', '') ?? '')) {
    response.writeHead(401).end();
    return true;
  }
  if (folder === 'files' || folder === 'photos') {
    if (FILM.file.endsWith(name)) {
      const bytes = await readFile(new URL('tune.mp4', import.meta.url));
      return sendFile(request, response, { type: 'video/mp4', bytes });
    }
    const file = world.files.get(name);
    if (file) return sendFile(request, response, file);
  }
  if (folder === 'drawings' || folder === 'photos') return send(response, 'image/svg+xml', drawing(name));
  if (folder === 'conference') return send(response, 'text/javascript', await conferenceScript(name));
  if (folder === 'braintree')
    return send(response, 'text/javascript', await readFile(new URL('braintree.js', import.meta.url)));
  if (/^vmx(-cn)?$/.test(folder)) {
    const found = examBoardPage(world, rest.at(-1) ?? '', (searchParams.get('lang') ?? 'en') as Lang);
    return found !== null && page(response, found.title, found.content);
  }
  if (/^lumaris(-cn)?$/.test(folder)) {
    if (sitePages.includes(name))
      return page(response, 'Lumaris', `This page stands in for “${name}” on the platform's web site.`);
    const article = /^news\/\d+$/.test(name) && newsPage(Number(name.slice(5)), `${origin}/${folder}/`);
    if (article)
      return page(response, article.title, article.paragraphs.map(text => `<p>${escape(text)}</p>`).join(''));
    // As on phones, the site's other links open in the app.
    response.writeHead(302, { Location: `${standIn.appAddress || origin}/?link=${encodeURIComponent(href)}` }).end();
    return true;
  }
  if (folder !== 'stand-in') return false;

  const [tool, argument] = name.split('/');
  if (tool === 'pushes') return sendPushes(world, response, argument, searchParams.get('lang') as Lang);
  if (!tool || tool === 'people')
    return page(response, 'People', await peoplePage(world, request, argument, searchParams));
  if (tool === 'exams') return page(response, 'Exams', examsPage(world, argument, searchParams.get('deed')));
  if (tool === 'mail') {
    const mails = world.mails.map(
      ({ to, subject, text, link }) =>
        `<article><h2>${escape(subject)}</h2><p>To ${escape(to)}</p><p>${escape(text)}</p>${link ? `<a href="${escape(link)}">${escape(link)}</a>` : ''}</article>`,
    );
    return page(response, 'Mail sent by the stand-in server', mails.reverse().join('<hr>') || 'None so far.');
  }
  if (tool === 'confirm') {
    const confirm = world.confirmations.get(argument);
    confirm?.();
    return page(response, 'Lumaris', confirm ? 'Thank you. This is confirmed.' : 'This link is not valid.');
  }
  if (tool === 'speed') {
    if (request.method !== 'POST') return send(response, 'application/octet-stream', Buffer.alloc(8 * 2 ** 20));
    await buffer(request);
    return done(response);
  }
  if (request.method !== 'POST') return false;
  if (tool === 'paid') return settleOrder(world, argument) && done(response);
  if (tool === 'restart') standIn.restart();
  else if (tool === 'settings') Object.assign(world.settings, await json(request));
  else if (tool === 'trials') {
    clearTrials(world);
    for (const trial of (await json(request)) as Partial<Trial>[]) addTrial(world, trial);
  } else return false;
  return done(response);
}
