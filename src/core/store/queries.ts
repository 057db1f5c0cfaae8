/*
 * Loads the published dApp list, its categories and the token configuration from the static-data
 * domain, and makes React hooks for them. The two APIs share one base query but have separate
 * reducer paths, so the root reducer can keep each in its own record.
 */
import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import type { DAppCategory, DAppInfo } from './records/dApps';

const baseQuery = fetchBaseQuery({ baseUrl: STATIC_DATA_DOMAIN });

/** Which builds of the app show the buy button. */
export interface TokenConfig {
  buy: string[];
}

export const browserDAPPs = createApi({
  reducerPath: 'dApps',
  baseQuery,
  endpoints: (build) => ({
    getDAPPs: build.query<DAppInfo[], void>({ query: () => 'dapps/list.json' }),
    getDAPPCategories: build.query<DAppCategory[], void>({ query: () => 'categories/list.json' }),
  }),
});

/**
 * The root reducer must mount this under the same name as `reducerPath`, since the hook looks for
 * its cache there.
 */
export const tokenConfig = createApi({
  reducerPath: 'tokenConfig',
  baseQuery,
  endpoints: (build) => ({
    getTokenConfig: build.query<TokenConfig, void>({ query: () => 'tokens/config.json' }),
  }),
});

export const { useGetDAPPsQuery, useGetDAPPCategoriesQuery } = browserDAPPs;
export const { useGetTokenConfigQuery } = tokenConfig;
