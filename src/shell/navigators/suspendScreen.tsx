import { type ReactElement, Suspense } from 'react';

/** A navigator's layout for screens that are loaded at their first visit: the place stays empty until then. */
export const suspendScreen = ({ children }: { children: ReactElement }) => <Suspense>{children}</Suspense>;
