type Value = string | number;
type Texts = { readonly [key: string]: string | Texts };

type Placeholder = '{0}' | '{1}' | '{2}' | '{3}';
type PlaceholdersOf<Text, Each extends Placeholder = Placeholder> = Each extends Placeholder ? (Text extends `${string}${Each}${string}` ? Each : never) : never;

type ValuesFor<Text extends string> = string extends Text ? Value[]
  : '{3}' extends PlaceholdersOf<Text> ? [Value, Value, Value, Value]
  : '{2}' extends PlaceholdersOf<Text> ? [Value, Value, Value]
  : '{1}' extends PlaceholdersOf<Text> ? [Value, Value]
  : '{0}' extends PlaceholdersOf<Text> ? [Value]
  : [];

/** What a translation must be: the keys of the original, no others, and in each text the same placeholders. */
type Translation<Original, Own> = {
  readonly [Key in keyof Original | keyof Own]: Key extends keyof Original
    ? Original[Key] extends string
      ? Key extends keyof Own ? TextLike<Original[Key], Own[Key]> : string
      : Key extends keyof Own ? Translation<Original[Key], Own[Key]> : Original[Key]
    : never;
};

type TextLike<Original, Own> = [PlaceholdersOf<Original>, PlaceholdersOf<Own>] extends [PlaceholdersOf<Own>, PlaceholdersOf<Original>]
  ? string
  : { mustHavePlaceholders: PlaceholdersOf<Original> };

/** A table in another language. The compiler names the keys that are missing, unknown or differ in their placeholders. */
export const translation = <const Original extends Texts, const Own extends Texts>(original: Original, own: Own & Translation<Original, Own>): Own => own;

/** The text with its placeholders {0} to {3} replaced by the values in their order. */
export const fillIn = <Text extends string>(text: Text, ...values: ValuesFor<Text>) =>
  text.replace(/\{([0-3])\}/g, (placeholder, place) => String(values[place] ?? placeholder));
