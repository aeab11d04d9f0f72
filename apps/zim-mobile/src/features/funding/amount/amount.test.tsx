import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAppLocale } from '@veltra/app-shared/appShared/actions'
import { decimalDepositAmountSelector, depositAmountSelector } from '@veltra/funding/depositDraft'
import { setPlaidInstitutions } from '@veltra/funding/plaidEU/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen, setUpApp } from '../../../testing'
import { DepositInputView } from './DepositInputView'
import { usePaymentDraft } from './usePaymentDraft'

it('keeps an amount with a comma for the screens that follow, and forgets it with the flow', async () => {
  const { store, unmount } = renderScreen(
    { screen: DepositInputView, name: Routes.DepositInputView, params: { assetId: 'EUR' } },
    setAssets([{ asset: 'EUR', name: 'Euro', funding_decimals: 2 } as Asset], 'currency'),
    setAppLocale('de-DE'),
  )
  const type = (value: string) =>
    fireEvent.change(screen.getByLabelText('Euro amount'), { target: { value } })
  const next = screen.getByRole('button', { name: 'Next' })
  for (const text of ['', '0,00', '0,001', '1,2,3']) {
    type(text)
    expect(next.getAttribute('aria-disabled')).toBe('true')
  }
  type('12.5')
  expect(screen.getByDisplayValue('12,5')).toBeTruthy()
  fireEvent.click(next)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.SelectFundingMethod))
  expect(depositAmountSelector(store.getState())).toBe('12,5')
  expect(decimalDepositAmountSelector(store.getState())).toBe('12.5')
  unmount()
  expect(depositAmountSelector(store.getState())).toBe('0')
})

it('tells who isn’t verified to begin with that, and not that the amount is too large', () => {
  renderScreen(
    { screen: DepositInputView, name: Routes.DepositInputView, params: { assetId: 'EUR' } },
    setAccountProfile({ country: 'DE', tier: 0, tier_bucket: 'none' }),
  )
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '10' } })
  fireEvent.click(screen.getByRole('button', { name: 'Next' }))
  expect(getCurrentRoute()?.name).toBe(Routes.DepositAdditionalVerificationPanel)
})

it('pays at once what instant payments take, until the user says otherwise', () => {
  const bank = {
    institution_id: 'ins_1',
    name: 'Bank',
    payment_initiation_metadata: { supports_sepa_instant: true },
  }
  const { wrapper } = setUpApp(
    setFeatureFlags({ plaidSepaInstantEnabled: true } as never),
    setPlaidInstitutions([bank], 1, true),
  )
  const payment = { assetId: 'EUR', institutionId: 'ins_1' }
  const { result } = renderHook(() => usePaymentDraft(payment), { wrapper })
  const read = () => [result.current.amount, result.current.isInstant]
  act(() => result.current.setAmount('15000.01'))
  expect(read()).toEqual(['15000.01', false])
  act(() => result.current.chooseInstant(true))
  expect(read()).toEqual(['15000', true])
  act(() => result.current.chooseInstant(false))
  expect(read()).toEqual(['15000', false])

  const inPounds = renderHook(() => usePaymentDraft({ ...payment, assetId: 'GBP' }), { wrapper })
  expect(inPounds.result.current.isInstantOffered).toBe(false)
})
