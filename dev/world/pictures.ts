import { ok, type Answer, type Request } from './http.ts';
import { pictures } from './settings.ts';

/** What the pieces of the local collection refer to: for each number a description and its picture. */
export function servePictures({ path }: Request): Answer {
  const [, id = '', kind] = /^\/pictures\/(\d+)\.(json|svg)$/.exec(path) ?? [];
  if (kind === 'json') {
    const attributes = [{ trait_type: 'Colour', value: Number(BigInt(id) % 360n) }];
    return ok({ name: `Picture ${id}`, description: 'Drawn by its number', image: `${pictures}${id}.svg`, attributes });
  }
  if (kind !== 'svg') return null;
  const hue = Number((BigInt(id) * 47n) % 360n);
  const body = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><path fill="hsl(${hue} 70% 40%)" d="M0 0h100v100H0z"/><circle cx="50" cy="50" r="${20 + (hue % 25)}" fill="hsl(${(hue + 150) % 360} 80% 65%)"/></svg>`;
  return { status: 200, type: 'image/svg+xml', body };
}
