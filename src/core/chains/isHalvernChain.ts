/**
 * Tells by exact slug whether a chain is a Halvern one.
 */
const HALVERN_CHAINS = ['halvern', 'halvernDevelopment'];

export const isHalvernChain = (slug: string): boolean => HALVERN_CHAINS.includes(slug);
