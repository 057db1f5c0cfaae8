/*
 * Draws the rows and notes that the describe functions return, so those functions stay free of
 * components. Each block becomes one framed group, each row is drawn according to its `type`, and
 * the notes follow below the blocks.
 */
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Typography } from '@/components/design-system-ui';
import { ExactNumber } from '@/components/rows/ExactNumber';
import { MetaInfo } from '@/components/rows/MetaInfo';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountOfChain } from './AccountOfChain';
import type { TransactionDetailRow, Details } from './details';

/**
 * Rows are keyed by label, so a label may occur only once within a block. A plain string note
 * becomes grey text keyed by itself; a notice object becomes an alert box keyed by its
 * description. Missing notes count as none.
 */
export function TransactionDetails({ blocks, notes = [] }: Pick<Details, 'blocks' | 'notes'>) {
  const { colorTextTertiary } = useQuilletTheme().qlThemes;
  return (
    <>
      {blocks.map((rows, index) => (
        // oxlint-disable-next-line react/no-array-index-key -- a transaction keeps its blocks
        <MetaInfo key={index} hasBackgroundWrapper>
          {rows.map((row) => (
            <Row key={row.label} {...row} />
          ))}
        </MetaInfo>
      ))}
      {notes.map((note) =>
        typeof note === 'string' ? (
          <Typography.Text key={note} style={{ color: colorTextTertiary }}>
            {note}
          </Typography.Text>
        ) : (
          <AlertBox key={note.description} {...note} />
        ),
      )}
    </>
  );
}

/**
 * A row type without a case would fall out of the switch and return undefined, so extend this
 * together with the union. 'amount' goes through `ExactNumber`, because the user signs that very
 * figure; 'estimate' uses the general number row.
 */
function Row(row: TransactionDetailRow) {
  const { label } = row;
  switch (row.type) {
    case 'account':
      return <AccountOfChain {...row} />;
    case 'accounts':
      return <MetaInfo.AccountGroup label={label} addresses={row.addresses} content={row.text} />;
    case 'chain':
      return <MetaInfo.Chain label={label} chain={row.chain} />;
    case 'text':
      return <MetaInfo.Default label={label}>{row.text}</MetaInfo.Default>;
    case 'amount':
      return <ExactNumber label={label} value={row.value} decimals={row.unit.decimals} suffix={row.unit.symbol} />;
    case 'estimate':
      return <MetaInfo.Number label={label} value={row.value} decimals={row.unit.decimals} suffix={row.unit.symbol} />;
  }
}
