import type { RootState } from '@veltra/framework/state'

export const tickersHasBeenInitialized = ({ api }: RootState) => api.tickersHasBeenInitialized
export const portfolioSummaryHasBeenInitialized = ({ api }: RootState) =>
  api.portfolioSummaryHasBeenInitialized
export const portfolioDetailHasBeenInitialized = ({ api }: RootState) => api.portfolioDetailHasBeenInitialized
