import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setShowSetUpFundingTfa } from '@veltra/app-shared/appState/actions'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import * as protection from '@veltra/user-account/tradingProtection'
import { renderScreen } from '../../../testing'
import { FundingTfaWarning } from './FundingTfaWarning'

vi.mock('@veltra/user-account/tradingProtection', { spy: true })

const ASSETS = [{ asset: 'SOL', name: 'Solana', virtual: true, funding_decimals: 8 }] as Asset[]

it.each([
  ['once, to who signs in with a second factor', 'google_auth_totp', 1],
  ['each time, to who has none', undefined, 0],
] as const)('gives the advice %s, and goes on to the addresses', async (_, method, acknowledged) => {
  vi.mocked(protection.mainTfaMethodSelector).mockReturnValue(method)
  const { dispatched } = renderScreen(
    {
      screen: FundingTfaWarning,
      name: Routes.FundingTfaWarning,
      params: { assetId: 'SOL', mode: 'withdraw' },
    },
    setAssets(ASSETS, 'currency'),
  )
  fireEvent.click(await screen.findByRole('button', { name: 'I understand' }))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.WithdrawalAddressSelect))
  expect(dispatched.filter(({ type }) => type === setShowSetUpFundingTfa.type)).toHaveLength(acknowledged)
})
