import { useEffect, useState } from 'react';
import { getMetadata } from '@/core/messages/metadata';
import type { MetadataDefinition } from '@/core/messages/records/chains';

/** What the engine knows of a chain's runtime; null until it has answered, and when it knows none. */
export function useMetadata(genesisHash?: string): MetadataDefinition | null {
  const [found, setFound] = useState<{ genesisHash?: string; metadata: MetadataDefinition | null }>();
  useEffect(() => {
    let isCurrent = true;
    const keep = (metadata: MetadataDefinition | null) => isCurrent && setFound({ genesisHash, metadata });
    getMetadata(genesisHash).then(keep, () => keep(null));
    return () => {
      isCurrent = false;
    };
  }, [genesisHash]);
  return found?.genesisHash === genesisHash ? (found?.metadata ?? null) : null;
}
