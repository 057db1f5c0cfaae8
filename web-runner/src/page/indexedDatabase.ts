import { createIndexedDatabase } from '../storage/database';

/** Imported early: the browser opens the database while the page is still busy with the large scripts. */
export const indexedDatabase = createIndexedDatabase();
