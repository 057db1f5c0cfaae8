import { useRef, useState } from 'react';
import { originOf } from '@/platform/web-view/originOf';

/**
 * A denied page loses its web view, and with it all that came before. This remembers the last page that the user has used
 * until then: others have only forwarded them, and would bring the denied page back.
 */
export function useWayBack() {
  const isUsed = useRef(false);
  const lastUsed = useRef('');
  /** "" when there is none: only a denied page and the one that follows it need a way of their own. */
  const [wayBack, setWayBack] = useState('');
  return {
    wayBack,
    forgetWayBack: () => setWayBack(''),
    /** The user has touched the page, or asks for another one. */
    noteUse: () => {
      isUsed.current = true;
    },
    /** Another page takes the place of one. */
    noteMove: (from: string, to: string) => {
      if (originOf(from) === originOf(to)) return;
      if (isUsed.current && from) lastUsed.current = from;
      isUsed.current = false;
      if (originOf(to) === originOf(wayBack)) setWayBack('');
    },
    noteDenial: () => {
      if (lastUsed.current) setWayBack(lastUsed.current);
      lastUsed.current = '';
      isUsed.current = false;
    },
  };
}
