import type { ComponentType } from 'react';
import AccountRows from './AccountRows';
import AddressFields from './AddressFields';
import Amounts from './Amounts';
import Buttons from './Buttons';
import Choosers from './Choosers';
import Colors from './Colors';
import DeleteSheets from './DeleteSheets';
import DetailRows from './DetailRows';
import FormFields from './FormFields';
import Frames from './Frames';
import Headers from './Headers';
import Icons from './Icons';
import Inputs from './Inputs';
import Lists from './Lists';
import Logos from './Logos';
import Notices from './Notices';
import Numbers from './Numbers';
import Passwords from './Passwords';
import Pictures from './Pictures';
import QrCodes from './QrCodes';
import Rows from './Rows';
import Scanners from './Scanners';
import Sheets from './Sheets';
import Tags from './Tags';
import Targets from './Targets';
import Terms from './Terms';
import Texts from './Texts';
import Transactions from './Transactions';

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
  AccountRows,
  Scanners,
  AddressFields,
  Frames,
  Notices,
  Lists,
  Choosers,
  FormFields,
  Passwords,
  Amounts,
  DetailRows,
  DeleteSheets,
  Targets,
  Terms,
  Transactions,
};
