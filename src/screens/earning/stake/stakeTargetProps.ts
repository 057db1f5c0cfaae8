/** What both fields for targets get from the form. */
export interface StakeTargetProps {
  chain: string;
  from: string;
  disabled: boolean;
  setForceFetchValidator: (isForced: true) => void;
  /** The id of a pool, or the keys of validators with commas between them; "" for none. */
  onSelectItem: (target: string) => void;
}
