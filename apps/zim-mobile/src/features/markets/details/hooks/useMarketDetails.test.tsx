import { act } from '@testing-library/react'
import { expect, it } from 'vitest'
import { NumberValue } from '@veltra/framework/NumberValue'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { resetOrderForm, setAmount, setPersistOrderFormDetails } from '@veltra/order-form/draft/actions'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { useMarketDetails } from './useMarketDetails'

const Tested = () => {
  useMarketDetails()
  return null
}

it('keeps the draft of a pair for who looks at another, and forgets all when the pairs are left', () => {
  const params = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
  const { store } = renderScreen(
    { screen: Tested, params, name: Routes.AssetPairDetails },
    ...MARKETS,
    setAmount('ETHUSD', new NumberValue(1)),
  )
  const open = (baseSymbol: string, instrument?: string) => {
    act(() =>
      navigationService.navigate(Routes.AssetPairDetails, { baseSymbol, quoteSymbol: 'USD', instrument }),
    )
    return Object.keys(store.getState().spotCreateOrder.orderForms)
  }
  expect(open('SHIB')).toEqual(['ETHUSD'])
  act(() => navigationService.reset({ routes: [{ name: Routes.AssetPairDetails, params }] }))
  expect(open('SHIB')).toEqual(['ETHUSD'])
  expect(open('XBT', 'PF_XBTUSD')).toEqual([])
})

it('resets nothing for who has just chosen to keep what is in the form', () => {
  const params = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
  const { store, dispatched, unmount } = renderScreen(
    { screen: Tested, params, name: Routes.AssetPairDetails },
    ...MARKETS,
    setPersistOrderFormDetails(false),
  )
  act(() => void store.dispatch(setPersistOrderFormDetails(true)))
  unmount()
  expect(dispatched.filter(({ type }) => type === resetOrderForm.type)).toEqual([])
})
