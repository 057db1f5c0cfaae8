import { useEffect, useRef, useState } from 'react';

/** Pictures that are there at once, as in lists, don't pay for a spinner that nobody sees. */
const PATIENCE = 150;

/** Whether to show that the picture of this address is still loading. */
export function useLateSpinner(address: string | number | undefined): { isSpinning: boolean; end: () => void } {
  const [slowAddress, setSlowAddress] = useState<typeof address>();
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    patience.current = setTimeout(() => setSlowAddress(address), PATIENCE);
    return () => clearTimeout(patience.current);
  }, [address]);

  const end = () => {
    clearTimeout(patience.current);
    setSlowAddress(undefined);
  };
  return { isSpinning: !!address && slowAddress === address, end };
}
