/** True: a connection has been cut; false: somebody comes to the list to make a new one. */
export const IS_DELETE_WC_EVENT = 'isDeleteWc';
