import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';

function keepFromSheet(event: PointerEvent): void {
  const list = event.currentTarget;
  if (list instanceof HTMLElement && list.scrollHeight > list.clientHeight) event.stopPropagation();
}

/** In a browser the sheet's drag begins before the page has scrolled, and a scroll back up would close the sheet. */
export function SheetScrollView(props: ScrollViewProps) {
  const scrollView = useRef<ScrollViewInstance>(null);
  useEffect(() => {
    const list = scrollView.current;
    if (!(list instanceof HTMLElement)) return undefined;
    list.addEventListener('pointerdown', keepFromSheet);
    return () => list.removeEventListener('pointerdown', keepFromSheet);
  }, []);
  return <ScrollView ref={scrollView} {...props} />;
}
