/**
 * 't' for a text, 'n' for a number, 'id' for one that is an id, 'b' for true or false, a list around what it holds, the number of a
 * record, or the first of several that fits.
 */
export type Shape = 't' | 'n' | 'id' | 'b' | readonly Shape[] | number | { readonly oneOf: readonly Shape[] };

/** The record that answers a request, such as "GET fund", as dev/shapes.js reads it from the types here. */
export const answers: Partial<Record<string, number>>;
/** The fields of each record that hold a text, a number, a list or a record, and what stands for one that lacks, if it may. */
export const records: readonly (readonly (readonly [name: string, shape: Shape, lack?: 'null' | 'none'])[])[];
