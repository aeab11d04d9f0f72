import { toCome } from '@veltra/framework/toCome'
import { Routes } from '@veltra/navigation/Routes'
import type { FundingMode } from '../fundingMode'

/** The screen with which a deposit or a withdrawal begins. Without an asset the user chooses one first. */
export const useGetInitialFundingRouteName: (funding: { assetId?: string; type?: FundingMode }) => Routes =
  toCome('The first step of a deposit or a withdrawal', () => Routes.CurrencySearch)
