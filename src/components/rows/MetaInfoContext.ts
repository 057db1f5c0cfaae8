import { createContext } from 'react';
import type { ColorSchema } from './getSchemaColor';

/** What a block says about the look of its rows. */
export interface MetaInfoStyle {
  labelColorScheme: ColorSchema;
  labelFontWeight: 'semibold' | 'medium';
  /** For rows that have no scheme of their own. */
  valueColorScheme: ColorSchema;
}

export const defaultMetaInfoStyle: MetaInfoStyle = {
  labelColorScheme: 'light',
  labelFontWeight: 'semibold',
  valueColorScheme: 'gray',
};

export const MetaInfoContext = createContext<MetaInfoStyle>(defaultMetaInfoStyle);
