import type { DecodedArgument } from '@/core/messages/records/confirmations';

export interface ArgumentRow {
  label: string;
  value: string;
}

/** The arguments that have a value, each under the name of what directly holds it and its own. */
export const flattenArguments = (args: readonly DecodedArgument[], holder = ''): ArgumentRow[] =>
  args.flatMap(({ name, value, children }) =>
    children ? flattenArguments(children, `${name}.`) : [{ label: holder + name, value }],
  );
