import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { MaskedViewProps } from './types';

/** Masks with the mask element's vector drawing, the only kind of mask that a page can make out of an element. */
export function MaskedView({ maskElement, children, style }: MaskedViewProps) {
  const mask = useRef<HTMLDivElement>(null);
  const masked = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    const drawing = mask.current?.querySelector('svg');
    if (!drawing || !masked.current) return;
    const source = new XMLSerializer().serializeToString(drawing);
    masked.current.style.mask = `url("data:image/svg+xml,${encodeURIComponent(source)}") center / contain no-repeat`;
  });

  return (
    <View style={style}>
      <div ref={mask} style={{ position: 'absolute', visibility: 'hidden' }}>
        {maskElement}
      </div>
      <div ref={masked} style={{ display: 'flex', flexDirection: 'column', flex: 1 }}>
        {children}
      </div>
    </View>
  );
}
