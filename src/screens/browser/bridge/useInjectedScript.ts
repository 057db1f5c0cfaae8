import { useEffect, useState } from 'react';
import { readPackageText } from '@/platform/package-files';
import { joinScripts } from './pageScripts';

let script = '';
let reading: Promise<string> | undefined;

function read(): Promise<string> {
  reading ??= readPackageText('PageJs.bundle/page.js')
    .then((providers) => (script = joinScripts(providers)))
    .finally(() => (reading = undefined));
  return reading;
}

/** What runs in every page before its own scripts; "" until it is there. Without it no page can be shown. */
export function useInjectedScript(): string {
  const [shown, setShown] = useState(script);
  useEffect(() => {
    if (!script) read().then(setShown, () => undefined);
  }, []);
  return shown;
}
