type Value = string | number;
type Texts = { readonly [key: string]: string | Texts };

type Placeholder = '{0}' | '{1}' | '{2}' | '{3}';
// Asking for a brace first spares the compiler most of the work: few texts have one.
type PlaceholdersOf<Text> = Text extends `${string}{${string}` ? Found<Text, Placeholder> : never;
type Found<Text, Each extends Placeholder> = Each extends Placeholder
  ? Text extends `${string}${Each}${string}`
    ? Each
    : never
  : never;

type ValuesFor<Text extends string> = string extends Text
  ? Value[]
  : '{3}' extends PlaceholdersOf<Text>
    ? [Value, Value, Value, Value]
    : '{2}' extends PlaceholdersOf<Text>
      ? [Value, Value, Value]
      : '{1}' extends PlaceholdersOf<Text>
        ? [Value, Value]
        : '{0}' extends PlaceholdersOf<Text>
          ? [Value]
          : [];

/** What a translation must be: the keys of the original, no others, and in each text the same placeholders. */
type Translation<Original, Own> = {
  readonly [Key in keyof Original]: Alike<
    Original[Key],
    Own extends { readonly [_ in Key]: infer Text } ? Text : Original[Key]
  >;
} & { readonly [Key in Exclude<keyof Own, keyof Original>]: never };

type Alike<Original, Own> = Original extends string
  ? [PlaceholdersOf<Original>, PlaceholdersOf<Own>] extends [PlaceholdersOf<Own>, PlaceholdersOf<Original>]
    ? string
    : { mustHavePlaceholders: PlaceholdersOf<Original> }
  : Translation<Original, Own>;

/** A table in another language. The compiler names the keys that are missing, unknown or differ in their placeholders. */
export const translation = <const Original extends Texts, const Own extends Texts>(
  original: Original,
  own: Own & Translation<Original, Own>,
): Own => own;

/** Signs in a name that turn the direction of writing would turn the words behind it as well. It can't end its own frame. */
const isolate = (value: string) =>
  /[\u202a-\u202e\u2066-\u2069]/.test(value) ? `\u2068${value.replace(/[\u2066-\u2069]/g, '')}\u2069` : value;

/** The text with its placeholders {0} to {3} replaced by the values in their order. */
export const fillIn = <Text extends string>(text: Text, ...values: ValuesFor<Text>) =>
  text.replace(/\{([0-3])\}/g, (placeholder, place) => isolate(String(values[place] ?? placeholder)));
