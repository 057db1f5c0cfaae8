import { createContext, type ReactNode, useState } from 'react';

const initialState = {
  errors: [] as string[],
  isCreating: false,
  isSubmitting: false,
  isScanning: false,
  isVisible: false,
  passwordError: false,
};

/** How far a signing has come. */
export type SigningState = typeof initialState & {
  /** Something is being created, submitted or scanned. */
  isLoading: boolean;
};

type Flag = 'isCreating' | 'isSubmitting' | 'isScanning' | 'isVisible' | 'passwordError';

function createOperations(change: (update: (state: typeof initialState) => typeof initialState) => void) {
  const merge = (fields: Partial<typeof initialState>) => change((state) => ({ ...state, ...fields }));
  const setFlag = (flag: Flag) => (value: boolean) => merge({ [flag]: value });
  return {
    onErrors: (errors: string[]) => merge({ errors }),
    clearError: () => merge({ errors: [] }),
    setIsCreating: setFlag('isCreating'),
    setIsSubmitting: setFlag('isSubmitting'),
    setIsScanning: setFlag('isScanning'),
    setIsVisible: setFlag('isVisible'),
    setPasswordError: setFlag('passwordError'),
    clearLoading: () => merge({ isCreating: false, isScanning: false, isSubmitting: false }),
    cleanSigningState: () => change(() => initialState),
  };
}

export type SigningContextValue = { signingState: SigningState } & ReturnType<typeof createOperations>;

const withLoading = (state: typeof initialState): SigningState => ({
  ...state,
  isLoading: state.isCreating || state.isSubmitting || state.isScanning,
});

export const SigningContext = createContext<SigningContextValue>({
  signingState: withLoading(initialState),
  ...createOperations(() => undefined),
});

export function SigningContextProvider({ children }: { children: ReactNode }) {
  const [state, setState] = useState(initialState);
  const [operations] = useState(() => createOperations(setState));
  return <SigningContext value={{ signingState: withLoading(state), ...operations }}>{children}</SigningContext>;
}
