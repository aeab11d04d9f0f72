import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { MarginFlags } from '@veltra/api/operations/margin'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { markLoadingFailed } from '@veltra/framework/loading'
import {
  marginGetRefCurrencies,
  marginSetRefCurrencies,
  marginSetUserFlags,
  marginUpdateUserFlags,
} from '@veltra/margin/account/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { setMarginElibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'
import { renderScreen } from '../../../testing'
import { CurrencySelect } from './screens/CurrencySelect'
import { DisableMarginTrading } from './screens/DisableMarginTrading'
import { MarginTrading } from './screens/MarginTrading'
import { StartMarginCertification } from './screens/StartMarginCertification'

const open = (flags: MarginFlags) =>
  renderScreen(MarginTrading, marginSetUserFlags({ ecp_status: 'eligible_certified', ...flags }))

const findUpdates = (dispatched: readonly { type: string }[]) =>
  dispatched.filter(({ type }) => type === marginUpdateUserFlags.type)

it('has nothing to set for who is not certified', async () => {
  open({ ecp_status: 'eligible_uncertified' })
  await screen.findByText('Not declared')
  expect(screen.queryByText('Margin currency')).toBeNull()
})

it.each([
  ['Not declared', 'unset', '', Routes.SubmitMarginEligibilityDeclarationPanel],
  ['Not eligible', 'disabled', 'user-rejected', Routes.MarginEligibilityRejectedPanel],
] as const)('lets each user declare themselves once: %s', async (text, declaration, status, route) => {
  const user = [
    marginSetUserFlags({ ecp_status: 'eligible_uncertified' }),
    setCsrfAuth('token'),
    setAuthenticated(true),
    setAccountSettings({} as AccountSettings),
    setAccountProfile({ tier: 3, tier_bucket: 'zim_personal', country: 'US' }),
    setDocuments(null),
    setMarginElibilityDeclaration({ eligible_contract_participant: { declaration, status } }),
  ]
  const { unmount } = renderScreen(MarginTrading, ...user)
  await screen.findByText(text)
  fireEvent.click(screen.getByRole('button', { name: /^Eligibility/ }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.MarginTradingStartCertification))
  unmount()

  renderScreen(StartMarginCertification, ...user)
  const routes = [{ name: Routes.MarginTradingMain }, { name: 'TestedScreen' }]
  act(() => navigatorRef.current?.dispatch(CommonActions.reset({ index: 1, routes })))
  fireEvent.click(await screen.findByRole('button', { name: 'Begin verification' }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(route))
})

it('turns margin trading on at once, and off only after a question', async () => {
  const { unmount, dispatched } = open({ margin_enabled: false })
  const findSwitch = () => screen.findByRole('switch', { name: 'Margin trading' })
  const toggle = await findSwitch()
  expect(toggle.closest('[role=button]')).toBeNull()
  fireEvent.click(toggle)
  expect(findUpdates(dispatched)).toEqual([marginUpdateUserFlags({ marginEnabled: true })])
  unmount()

  const other = open({ margin_enabled: true })
  fireEvent.click(await findSwitch())
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.MarginTradingDisablePanel))
  expect(findUpdates(other.dispatched)).toEqual([])
  other.unmount()

  const panel = renderScreen(DisableMarginTrading)
  fireEvent.click(await screen.findByRole('button', { name: 'Turn off margin trading' }))
  expect(findUpdates(panel.dispatched)).toEqual([marginUpdateUserFlags({ marginEnabled: false })])
})

it('says that the currencies could not be loaded, and loads them again', async () => {
  const { store, dispatched } = renderScreen(
    CurrencySelect,
    setAssets([{ asset: 'EUR' }] as Asset[], 'currency'),
    markLoadingFailed(marginGetRefCurrencies.type),
  )
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(marginGetRefCurrencies())

  act(() => void store.dispatch(marginSetRefCurrencies(['EUR'])))
  await screen.findByRole('radio', { name: /EUR/ })
})
