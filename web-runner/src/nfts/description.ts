import { fetchWithin } from '@/base/fetchWithin';
import { isRecord } from '@/base/isRecord';
import { QUILLET_IPFS } from '@/base/nftServices';

export interface Description {
  name?: string;
  image?: string;
}

const TIME_LIMIT = 10_000;
/** In characters, of one and of all together: some pictures are in the address itself, and the app gets all at once. */
const LONGEST_PICTURE = 500_000;
const ROOM_FOR_PICTURES = 3_000_000;

/** An address that a page can open; "" for anything that is not a picture or text of the web. */
export function toWebAddress(uri: string): string {
  const ipfs = /^ipfs:\/\/(?:ipfs\/)?(.+)$/i.exec(uri)?.[1];
  if (ipfs) return QUILLET_IPFS + ipfs;
  return /^(https?:\/\/|data:)/i.test(uri) ? uri : '';
}

/** What a collection says about a piece. Anybody can write there: only texts are taken over. */
export function readDescription(content: unknown): Description {
  const { name, image, image_url: other } = isRecord(content) ? content : {};
  const isPicture = (each: unknown): each is string => typeof each === 'string' && each.length <= LONGEST_PICTURE;
  const picture = [image, other].find(isPicture);
  return {
    ...(typeof name === 'string' && name !== '' && { name: name.slice(0, 200) }),
    ...(picture !== undefined && { image: toWebAddress(picture) }),
  };
}

/** The pieces, without the pictures that there is no more room for. */
export function limitPictures<Piece extends Description>(pieces: readonly Piece[]): Piece[] {
  let room = ROOM_FOR_PICTURES;
  return pieces.map((piece) => {
    const { length } = piece.image ?? '';
    if (length > room) return { ...piece, image: undefined };
    room -= length;
    return piece;
  });
}

/** Nothing when it cannot be fetched: the piece is shown all the same. */
export async function fetchDescription(uri: string): Promise<Description> {
  const address = toWebAddress(uri);
  if (address === '') return {};
  try {
    const { ok, text } = await fetchWithin(TIME_LIMIT, address);
    return ok ? readDescription(JSON.parse(text)) : {};
  } catch {
    return {};
  }
}
