import { useState } from 'react';
import { shallowEqual } from 'react-redux';

/** The same object (or list) for as long as its fields are the same, so that effects can depend on it. */
export function useSameFields<Fields extends object>(fields: Fields): Fields {
  const [kept, keep] = useState(fields);
  if (shallowEqual(kept, fields)) return kept;
  keep(fields);
  return fields;
}
