/**
 * Requests whose areas are not built yet: they get the error "This request is not supported". Whoever serves one takes it
 * off this list, and the compiler demands its handler from then on.
 */
export type NotServedYet = 'pri(swapService.handleSwapStep)' | 'pri(swapService.validateSwapProcess)';
