import type { ComponentType } from 'react';
import Buttons from './Buttons';
import Colors from './Colors';
import Headers from './Headers';
import Icons from './Icons';
import Inputs from './Inputs';
import Sheets from './Sheets';
import Tags from './Tags';
import Texts from './Texts';
import Logos from './Logos';
import Numbers from './Numbers';
import Pictures from './Pictures';
import QrCodes from './QrCodes';
import Rows from './Rows';

/** Each group of kit components, in the order in which the gallery shows them. */
export const sections: Record<string, ComponentType> = {
  Colors,
  Texts,
  Buttons,
  Icons,
  Tags,
  Inputs,
  Headers,
  Sheets,
  Logos,
  Numbers,
  Pictures,
  QrCodes,
  Rows,
};
