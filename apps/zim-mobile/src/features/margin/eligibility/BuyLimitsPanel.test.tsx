import { screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { updateCanadaRALimit } from '@veltra/api/apiSlice/actions/balances'
import type { AccountProfile, UserDeclaration } from '@veltra/api/operations/accountRecords'
import { setAccountProfile } from '@veltra/user-account/actions'
import { setMarginElibilityDeclaration } from '@veltra/user-account/marginEligibility/actions'
import { renderScreen } from '../../../testing'
import { BuyLimitsPanel } from './screens/BuyLimitsPanel'

const ELIGIBLE: UserDeclaration = {
  permitted_client_canada: { declaration: 'disabled' },
  accredited_investor: { declaration: 'disabled' },
  eligible_investor: { declaration: 'enabled', status: 'approved' },
}

it.each([
  [{}, '30,000', 17_500, '12,500'],
  [{}, '30,000', 29_999.99, '0.01'],
  [ELIGIBLE, '100,000', 17_500, '82,500'],
])('tells what is left of the limit that goes with %j: %s, %d', async (declared, total, available, used) => {
  renderScreen(
    BuyLimitsPanel,
    setAccountProfile({ country: 'CA' } as AccountProfile),
    setMarginElibilityDeclaration(declared),
    updateCanadaRALimit(available),
  )
  const readRow = async (label: string) =>
    (await screen.findByText(label)).parentElement?.parentElement?.textContent
  expect(await readRow('Yearly limit')).toContain(total)
  expect(await readRow('Used')).toContain(used)
  expect(await readRow('Available')).toContain(available.toLocaleString('en'))
  expect(screen.getByText(/within 12 months/).textContent).toContain(`${total} CAD`)
})
