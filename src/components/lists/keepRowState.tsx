import { Fragment, type ReactElement } from 'react';
import type { RowRecord } from './listProps';

/** What identifies an item, however often its record is replaced. */
const IDENTITY = ['key', 'slug', 'id', 'address', 'chain', 'collectionId', 'url'];

/**
 * A list reuses the rows of removed items for new ones. Here each item's row starts afresh, so that a switch that was
 * half way or a picture that failed doesn't pass to the next item.
 */
export const keepRowState =
  <Item,>(renderItem: (row: RowRecord<Item>) => ReactElement | null) =>
  (row: RowRecord<Item>): ReactElement => (
    <Fragment key={JSON.stringify(row.item, IDENTITY)}>{renderItem(row)}</Fragment>
  );
