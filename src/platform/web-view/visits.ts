import type { Arrival } from './frameMessages';

/** The pages that a frame has shown. The browser shows a page only those of its own site. */
export interface Visits {
  urls: readonly string[];
  /** Of the page that is shown. */
  index: number;
}

export const noVisits: Visits = { urls: [], index: -1 };

/** @param awaited where the app itself has led, as an index */
export function addVisit({ urls, index }: Visits, url: string, arrival: Arrival, awaited?: number): Visits {
  const replaced = (place: number) => ({ urls: urls.with(place, url), index: place });
  if (awaited !== undefined) return replaced(awaited);
  const neighbour = [index - 1, index + 1].find((place) => urls[place] === url);
  if (arrival === 'traverse' && neighbour !== undefined) return { urls, index: neighbour };
  if (index >= 0 && (arrival !== 'push' || urls[index] === url)) return replaced(index);
  return { urls: [...urls.slice(0, index + 1), url], index: index + 1 };
}
