import { useEffect, useRef, useState } from 'react';

/** In ms: pictures that are there at once, as in lists, don't pay for a spinner that nobody sees. */
const LOADING_TIMEOUT = 300;

/** Whether to show that the picture of this address is still loading. */
export function useLateSpinner(address: string | number | undefined): { isSpinning: boolean; end: () => void } {
  const [slowAddress, setSlowAddress] = useState<typeof address>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const endedAddress = useRef<typeof address>(undefined);

  useEffect(() => {
    // A picture from a cache can be there before this runs.
    if (endedAddress.current === address) return undefined;
    timer.current = setTimeout(() => setSlowAddress(address), LOADING_TIMEOUT);
    return () => clearTimeout(timer.current);
  }, [address]);

  const end = () => {
    endedAddress.current = address;
    clearTimeout(timer.current);
    setSlowAddress(undefined);
  };
  return { isSpinning: !!address && slowAddress === address, end };
}
