import { Routes } from '@veltra/navigation/Routes'
import { FundingMode } from '../fundingMode'

export interface FundingSituation {
  /** The exchange code. */
  assetId?: string
  type?: FundingMode
  isFiat: boolean
  /** The deposit can come from a linked bank, from PayPal or by Interac. */
  isDirectDepositAvailable: boolean
  isInteracWithdrawalsAvailable: boolean
  /** Another company holds the account, which the user has yet to read. */
  isTransitionNoticeDue: boolean
  isLightningOffered: boolean
  /** What the user has of the asset. */
  balance: number
  hasManyNetworks: boolean
  isTfaWarningDue: boolean
}

const BITCOIN = 'XBT'

/** The screen with which a deposit or a withdrawal begins. */
export const getInitialFundingRouteName = (situation: FundingSituation) => {
  const { assetId, type, isFiat, balance } = situation
  const isDeposit = type === FundingMode.Deposit
  const isWithdrawal = type === FundingMode.Withdraw
  const isOverLightning = assetId === BITCOIN && situation.isLightningOffered

  if (isDeposit && situation.isDirectDepositAvailable) return Routes.DepositInputView
  if (isWithdrawal && situation.isInteracWithdrawalsAvailable) return Routes.SelectFundingMethod
  if (situation.isTransitionNoticeDue) return Routes.QulTransitionWarning
  if (isDeposit && isOverLightning) return Routes.SelectDepositBitcoinProtocol
  if (isWithdrawal && isOverLightning && balance > 0) return Routes.SelectWithdrawalBitcoinProtocol
  if (!assetId) return Routes.CurrencySearch
  if (isDeposit && !isFiat) {
    return situation.hasManyNetworks ? Routes.SelectCryptoFundingNetwork : Routes.CryptoDepositInstructions
  }
  if (!isWithdrawal) return Routes.FundingWarning
  if (situation.isTfaWarningDue) return Routes.FundingTfaWarning
  return isFiat ? Routes.WithdrawalAmount : Routes.WithdrawalAddressSelect
}
