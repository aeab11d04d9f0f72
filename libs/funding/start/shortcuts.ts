/*
 * Gives components outside funding the handlers that open one of its screens, and the currency a
 * linked bank can supply. The handlers share useOpen, which navigates to the funding route and
 * names the wanted screen inside it. Those for PayPal and banks look into the store when pressed,
 * so an account linked since the last render counts, while the Interac handler passes on the
 * method selected during render.
 */
import { useSelector, useStore } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import type { ParamsOf, RouteName } from '@veltra/navigation/RouteParams'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { depositMethodSelector } from '../deposits/selectors'
import { FundingMode } from '../fundingMode'
import { INTERAC_E_TRANSFER_METHOD_NAME } from '../methodNames'
import { firstActivePayPalAccountSelector } from '../payPal/selectors'
import { plaidEUAssetIdSelector } from '../plaidEU/selectors'
import { hasPlaidAccountsSelector, plaidUSAssetIdSelector } from '../plaidUS/selectors'

/** Gives what opens a screen of funding from anywhere else. */
const useOpen = () => {
  const { navigate } = useNavigation()
  // The type parameter ties the params to the screen at each call; the cast gives up that check
  // only for the nested route.
  return <Name extends Routes & RouteName>(screen: Name, params: ParamsOf<Name>) =>
    navigate(Routes.Funding, { screen, params: params as object })
}

export const useFundInteracPress = ({ assetId }: { assetId: string }) => {
  const open = useOpen()
  const method = useParameterizedSelector(depositMethodSelector, {
    assetName: assetId,
    method: INTERAC_E_TRANSFER_METHOD_NAME,
  })
  return () => open(Routes.InteracInputAmount, { assetId, method, type: FundingMode.Deposit })
}

/** Begins with linking an account while there is none. */
export const useFundPayPalPress = () => {
  const open = useOpen()
  // The store itself is taken instead of a selected value, so a change of accounts doesn't render
  // the caller again.
  const store = useStore<RootState>()
  return (assetId: string) => {
    const account = firstActivePayPalAccountSelector(store.getState())
    if (account) open(Routes.PayPalInputAmount, { assetId, accountId: account.account_id })
    else open(Routes.PayPalConnect, { assetId })
  }
}

const DOLLAR = 'USD'

/** In Europe the user pays from a bank; in the USA the bank is linked first. */
export const useFundPlaidPress = () => {
  const open = useOpen()
  const store = useStore<RootState>()
  return ({ assetId, type }: { assetId: string; type?: FundingMode }) => {
    // The currency is checked first, so linked accounts matter for USD only: with one the user
    // goes straight to the amount, without one to linking a bank.
    if (assetId !== DOLLAR) open(Routes.PlaidBankSelect, { assetId, type })
    else if (hasPlaidAccountsSelector(store.getState())) open(Routes.PlaidInputAmount, { assetId, type })
    else open(Routes.PlaidBankConnect, { context: 'add-first-bank', assetId, type })
  }
}

/** The currency that can come from a linked bank. */
export const useAvailablePlaidDepositCurrency = () => {
  const ofUSA = useSelector(plaidUSAssetIdSelector)
  const ofEurope = useSelector(plaidEUAssetIdSelector)
  // If both selectors name a currency, the American one wins.
  return ofUSA ?? ofEurope
}
