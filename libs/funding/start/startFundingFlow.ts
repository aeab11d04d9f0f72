/*
 * Works out the first screen of a deposit or withdrawal from facts the caller passes in, then
 * opens it with the caller's navigation. getFirstRoute puts the notice about the other company
 * first and otherwise hands over to the rules for deposits or for withdrawals. Whether the notice
 * has been read isn't passed in but comes from storage, through showQULTransitionWarning. The
 * route found also decides, by TAKEN, which params go along with the asset.
 */
import { pick } from 'es-toolkit/object'
import { Routes } from '@veltra/navigation/Routes'
import type { useNavigation } from '@veltra/navigation/useNavigation'
import { FundingMode } from '../fundingMode'
import { isPlaidDepositAvailable, type PlaidAvailability } from '../plaidEU/selectors'
import { showQULTransitionWarning } from './qulTransition'

type Navigation = Pick<ReturnType<typeof useNavigation>, 'navigate' | 'replace'>

/**
 * The optional facts count as off, 0 or null when left out, so a caller who omits one gets the
 * plainer route. Bitcoin withdrawn with Lightning but without a balance, for example, opens
 * WithdrawalAddressSelect.
 */
interface FundingStart extends Partial<Omit<PlaidAvailability, 'assetId'>> {
  action?: keyof Navigation
  /** An exchange code. */
  assetId: string
  type?: FundingMode
  isFiat: boolean
  navigation: Navigation
  isPlaidAvailableInUserCountry?: boolean
  isAssetPayPalSupported?: (assetId: string) => boolean
  isInteracDepositsAvailable?: boolean
  isInteracWithdrawalsAvailable?: boolean
  hasDepositBitcoinLightning?: boolean
  hasWithdrawalBitcoinLightning?: boolean
  qulTransitionDate?: Date | null
  /** What the user has of the asset. */
  balance?: number
  cryptoAssetHasManyNetworks?: boolean
}

/**
 * Replaces a support check that the caller leaves out, so that the check can be called without
 * testing for undefined.
 */
const isNeverSupported = () => false

/** Whether the currency can come from an account at a bank or a service that the user links. */
const canComeFromLinkedAccount = ({
  assetId,
  fundingPlaidPaymentInitiationEnabled = false,
  isAssetPlaidSupportedFunction = isNeverSupported,
  isPlaidUSAvailable = false,
  isPlaidEUAvailable = false,
  isPlaidAvailableInUserCountry = false,
  isAssetPayPalSupported = isNeverSupported,
  isInteracDepositsAvailable = false,
}: FundingStart) =>
  isInteracDepositsAvailable ||
  isAssetPayPalSupported(assetId) ||
  (isPlaidAvailableInUserCountry &&
    isPlaidDepositAvailable({
      assetId,
      fundingPlaidPaymentInitiationEnabled,
      isAssetPlaidSupportedFunction,
      isPlaidUSAvailable,
      isPlaidEUAvailable,
    }))

const getFirstDepositRoute = (start: FundingStart) => {
  const { assetId, isFiat, hasDepositBitcoinLightning, cryptoAssetHasManyNetworks } = start
  // Currencies are settled here, so Lightning and the number of networks are looked at for coins
  // only.
  if (isFiat)
    return canComeFromLinkedAccount(start) ? Routes.DepositInputView : Routes.WireTransferInstructions
  if (hasDepositBitcoinLightning && assetId === 'XBT') return Routes.SelectDepositBitcoinProtocol
  return cryptoAssetHasManyNetworks ? Routes.SelectCryptoFundingNetwork : Routes.CryptoDepositInstructions
}

const getFirstWithdrawalRoute = ({
  assetId,
  isFiat,
  isInteracWithdrawalsAvailable,
  hasWithdrawalBitcoinLightning,
  balance = 0,
}: FundingStart) => {
  // Interac comes before the asset is looked at, so the caller must set this flag only for an
  // asset that Interac can pay out.
  if (isInteracWithdrawalsAvailable) return Routes.SelectFundingMethod
  // With nothing to withdraw the choice of protocol is skipped, and a missing balance counts as 0.
  if (hasWithdrawalBitcoinLightning && assetId === 'XBT' && balance > 0) {
    return Routes.SelectWithdrawalBitcoinProtocol
  }
  return isFiat ? Routes.WithdrawalAmount : Routes.WithdrawalAddressSelect
}

const getFirstRoute = (start: FundingStart) => {
  const { type, isFiat, qulTransitionDate = null } = start
  // The type is needed because deposits and withdrawals keep separate answers in storage. Coins
  // never get the notice, and neither does a start without a date.
  if (isFiat && type && showQULTransitionWarning(type, qulTransitionDate)) return Routes.QulTransitionWarning
  if (type === FundingMode.Withdraw) return getFirstWithdrawalRoute(start)
  // A currency without a type is taken for a deposit: USD alone can lead to
  // WireTransferInstructions. A coin without a type gives undefined.
  return type === FundingMode.Deposit || isFiat ? getFirstDepositRoute(start) : undefined
}

/** What the screens take besides the asset. */
const TAKEN: Partial<Record<Routes, readonly ('type' | 'isFiat')[]>> = {
  [Routes.QulTransitionWarning]: ['type'],
  [Routes.DepositInputView]: ['type'],
  [Routes.SelectFundingMethod]: ['type'],
  [Routes.SelectDepositBitcoinProtocol]: ['type', 'isFiat'],
  [Routes.SelectWithdrawalBitcoinProtocol]: ['type', 'isFiat'],
  [Routes.SelectCryptoFundingNetwork]: ['type', 'isFiat'],
  [Routes.CryptoDepositInstructions]: ['type', 'isFiat'],
}

/** Opens the first screen on which an asset is deposited or withdrawn. */
export const startFundingFlow = (start: FundingStart) => {
  const { action = 'navigate', navigation } = start
  const route = getFirstRoute(start)
  // Without a route nothing opens. Otherwise pick copies only what the screen takes, so flags,
  // functions and the navigation object stay out of the params: WithdrawalAmount gets just
  // assetId, DepositInputView also type.
  if (route) navigation[action](route, pick(start, ['assetId', ...(TAKEN[route] ?? [])]) as never)
}
