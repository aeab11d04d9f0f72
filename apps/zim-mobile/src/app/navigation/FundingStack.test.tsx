import { act } from '@testing-library/react'
import { expect, it } from 'vitest'
import { NO_ANSWER, setLoginError } from '@veltra/authentication/zimAuth'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../testing'
import { FundingStackComponent } from './FundingStack'

it('asks for a sign-in only once the exchange has said that the user has none', async () => {
  const { store } = renderScreen(
    { screen: FundingStackComponent, params: { type: 'withdraw' } },
    setLoginError(NO_ANSWER),
  )
  await act(() => new Promise(resolve => setTimeout(resolve, 50)))
  expect(getCurrentRoute()?.name).not.toBe(Routes.Login)
  await act(async () => void store.dispatch(setLoginError(null)))
  expect(getCurrentRoute()?.name).toBe(Routes.Login)
})
