import type { MetadataDefinition } from '@/core/messages/records/chains';
import { sendMessage } from './client';

/** One request for each genesis hash, shared by all who ask. */
const savedMetadata = new Map<string, Promise<MetadataDefinition | null>>();

/** A chain's metadata, or null when the engine knows none. */
export async function getMetadata(genesisHash?: string | null): Promise<MetadataDefinition | null> {
  if (!genesisHash) return null;
  const saved = savedMetadata.get(genesisHash);
  if (saved) return saved;
  const request = sendMessage('pri(metadata.get)', genesisHash);
  savedMetadata.set(genesisHash, request);
  try {
    return (await request) || null;
  } catch (error) {
    // A failure, for example during a reload, must not stick.
    savedMetadata.delete(genesisHash);
    throw error;
  }
}
