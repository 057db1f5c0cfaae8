const SEPARATOR = '___';

/** Chosen validators travel as one text of such keys with commas between them, so a name must not bring its own. */
export const getValidatorKey = (address?: string, identity?: string): string =>
  `${address ?? ''}${SEPARATOR}${(identity ?? '').replaceAll(',', '')}`;

/** The addresses in such a text; an empty one gives one empty address. */
export const parseNominations = (keys: string): string[] => keys.split(',').map((key) => key.split(SEPARATOR)[0]!);
