import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setPlaidUSDepositMethod } from '@veltra/funding/deposits/actions'
import { getCurrentRoute, navigatorRef } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../testing'
import { PlaidFundYourAccount } from './screens/PlaidFundYourAccount'

it.each([
  ['Deposit USD', { screen: Routes.PlaidBankConnect }],
  ['See all options', { type: 'deposit' }],
])('makes way for what "%s" opens', async (text, params) => {
  renderScreen(PlaidFundYourAccount, setPlaidUSDepositMethod({ asset: 'USD', name: 'Plaid US' } as never))
  const routes = [{ name: Routes.MarketsNavigation }, { name: 'TestedScreen' }]
  act(() => navigatorRef.current?.dispatch(CommonActions.reset({ index: 1, routes })))
  fireEvent.click(screen.getByText(text))
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: Routes.Funding, params }))
})
