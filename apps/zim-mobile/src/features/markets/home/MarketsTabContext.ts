import { createContext } from 'react'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'

/** The selected tab of the home screen, for what lies within it. */
export const MarketsTabContext = createContext<HomeTabId | undefined>(undefined)
