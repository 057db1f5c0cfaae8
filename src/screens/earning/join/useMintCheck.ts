import { useEffect, useState } from 'react';
import { unlockDotCheckCanMint } from '@/core/messages/requests';

/** Tells the engine who may earn where; true until it has taken note. */
export function useMintCheck(slug: string, address: string, network: string): boolean {
  const key = `${slug} ${address} ${network}`;
  const [checkedKey, setCheckedKey] = useState('');
  useEffect(() => {
    let isCurrent = true;
    const finish = () => isCurrent && setCheckedKey(key);
    unlockDotCheckCanMint({ slug, address, network }).then(finish, finish);
    return () => {
      isCurrent = false;
    };
  }, [slug, address, network, key]);
  return checkedKey !== key;
}
