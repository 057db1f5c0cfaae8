import { useEffect, useRef, useState } from 'react';

/** Pictures that are there at once, as in lists, don't pay for a spinner that nobody sees. */
const PATIENCE = 300;

/** Whether to show that the picture of this address is still loading. */
export function useLateSpinner(address: string | number | undefined): { isSpinning: boolean; end: () => void } {
  const [slowAddress, setSlowAddress] = useState<typeof address>();
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);
  const endedAddress = useRef<typeof address>(undefined);

  useEffect(() => {
    // A picture from a cache can be there before this runs.
    if (endedAddress.current === address) return undefined;
    patience.current = setTimeout(() => setSlowAddress(address), PATIENCE);
    return () => clearTimeout(patience.current);
  }, [address]);

  const end = () => {
    endedAddress.current = address;
    clearTimeout(patience.current);
    setSlowAddress(undefined);
  };
  return { isSpinning: !!address && slowAddress === address, end };
}
