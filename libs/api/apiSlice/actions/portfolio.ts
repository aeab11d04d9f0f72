/*
 * Declares two signals without a payload; the API reducer answers each by setting its own flag to
 * true.
 */
import { createAction } from '@veltra/framework/createAction'

export const signalPortfolioSummaryInitialized = createAction(
  'API/PORTFOLIO/SIGNAL_PORTFOLIO_SUMMARY_INITIALIZED',
)
export const signalPortfolioDetailInitialized = createAction(
  'API/PORTFOLIO/SIGNAL_PORTFOLIO_DETAIL_INITIALIZED',
)
