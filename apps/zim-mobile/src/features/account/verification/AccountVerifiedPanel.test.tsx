import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import { Routes } from '@veltra/navigation/Routes'
import { setAccountProfile } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { AccountVerifiedPanel } from './AccountVerifiedPanel'

it.each<[AccountProfile['tier_bucket'], string, string | null, boolean]>([
  ['starter', 'Starter', 'Deposit and withdraw crypto', true],
  ['zim_business', 'Pro', 'Earn rewards on your assets', false],
  ['incomplete', 'Pending', null, false],
])('tells what the tier "%s" opens', async (tier_bucket, title, access, mayAskForMore) => {
  renderScreen(
    { screen: AccountVerifiedPanel, name: Routes.AccountVerified },
    setAccountProfile({ tier_bucket }),
  )
  await screen.findByText(`Your level: ${title}`)
  expect(!!screen.queryByText('With this level, you can:')).toBe(!!access)
  if (access) expect(screen.getByText(access)).toBeTruthy()
  expect(!!screen.queryByRole('button', { name: 'Get higher limits' })).toBe(mayAskForMore)
})
