import type { Form, FormFile, Names } from '@/api/endpoint';

export type StoredFile = { name: string; type: string; bytes: Uint8Array };

type Keys<Sent> = Sent extends unknown ? keyof Sent & string : never;
type ValueOf<Sent, Name> = Sent extends unknown ? (Name extends keyof Sent ? Sent[Name] : undefined) : never;
type OrAbsent<Value> = Extract<Value, null | undefined> extends never ? never : undefined;

/** What a row sends in a query or a form arrives as texts under the same names. */
type Texts<Sent> = { [Name in Keys<Sent>]: string | OrAbsent<ValueOf<Sent, Name>> };

type Split<Text, By extends string> = Text extends `${infer First}${By}${infer Rest}` ? First | Split<Rest, By> : Text;
type InPath<Path extends string> = Path extends `${infer Route}?${infer Query}`
  ? InPath<Route> & {
      [
        Field in Split<Query, '&'> as Field extends `${infer Name}=${string}` ? Name : never
      ]: Field extends `${string}?}` ? string | undefined : string;
    }
  : { [Name in Names<Path>]: string };

/** The blanks of a row's path, and the fields of its query by the names that travel. */
export type ArgsOf<Path extends string, Query> = InPath<Path> & Texts<Query>;

type FileNames<Fields> = {
  [Name in Keys<Fields>]: Extract<ValueOf<Fields, Name>, FormFile | FormFile[]> extends never ? never : Name;
}[Keys<Fields>];
/** A record after its way as JSON. */
export type Json<Sent> = Sent extends Date
  ? string
  : Sent extends object
    ? { [Name in keyof Sent]: Json<Sent[Name]> }
    : Sent;

/** A body: JSON, or the fields and files of a form. */
export type BodyOf<Sent> = [Sent] extends [Form<infer Fields>]
  ? {
      fields: Omit<Texts<Fields>, FileNames<Fields>>;
      files: { [Name in FileNames<Fields>]?: Name extends `${string}[]` ? StoredFile[] : StoredFile };
    }
  : { body: Json<Sent> };
