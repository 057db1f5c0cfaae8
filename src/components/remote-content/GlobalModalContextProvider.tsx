import { lazy, Suspense, useEffect, useRef, useState, type ReactNode } from 'react';
import { GlobalModalContext, type GlobalModalOptions } from '@/core/remote-content/GlobalModalContext';

/** In ms: until then the closing sheet still shows its texts. */
const CLEAR_DELAY = 300;

/** Most starts have nothing to say. */
const GlobalModal = lazy(() => import('./GlobalModal').then((file) => ({ default: file.GlobalModal })));

export function GlobalModalContextProvider({ children }: { children: ReactNode }) {
  const [options, setOptions] = useState<GlobalModalOptions>();
  const arePopupsOver = useRef(false);
  const isVisible = options?.visible ?? false;

  useEffect(() => {
    if (isVisible) return undefined;
    // A new text within that time ends the timer.
    const timer = setTimeout(() => setOptions((shown) => shown && {}), CLEAR_DELAY);
    return () => clearTimeout(timer);
  }, [isVisible]);

  const setGlobalModal = (next: GlobalModalOptions) => {
    // It must not take a question away without being seen itself.
    if (next.type !== 'popup' || !arePopupsOver.current) setOptions(next);
  };
  const hideGlobalModal = () => {
    arePopupsOver.current = true;
    setOptions((shown) => ({ ...shown, visible: false }));
  };
  return (
    <GlobalModalContext value={{ setGlobalModal, hideGlobalModal }}>
      {children}
      {options && (
        <Suspense>
          <GlobalModal
            visible={isVisible}
            title={options.title ?? ''}
            message={options.message ?? ''}
            buttons={options.buttons ?? []}
            externalButtons={options.externalButtons}
            onPressButton={options.onPressBtn}
            onCloseModal={hideGlobalModal}
          />
        </Suspense>
      )}
    </GlobalModalContext>
  );
}
