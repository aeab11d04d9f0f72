/*
 * Checks the helpers that turn funding data into what people read, scan or share: references, bank
 * details, addresses, network times, article numbers and names. Sharing is replaced by a fake
 * whose last call the tests inspect, while translations are loaded for real, since labels are
 * compared as English text.
 */
import i18next from 'i18next'
import { beforeAll, expect, it, vi } from 'vitest'
import { i18NextService } from '@veltra/app-shared/intl/i18NextService'
import { buildConfig } from '@veltra/framework/buildConfig'
import '@veltra/testing/startStore'
import { shareText } from '@veltra/platform/share'
import { getSiteUrl } from '@veltra/support/sitePages'
import { createCryptoAddressQRContent, getDisplayAccount, renameFundingMethod } from './displayNames'
import { getFiatDepositAddressDetails } from './fiatDepositDetails'
import { extractSupportArticleId } from './links'
import { getNetworkProcessingTime } from './networkTime'
import { shouldDisplayReferenceWarning } from './referenceHelp'
import { shareCryptoAddress } from './shareCryptoAddress'
import { shareFiatDetails } from './shareFiatDetails'

// Vitest hoists this above the imports, so the share helpers get the fake. Its outcome is not
// "copied", so no toast is shown.
vi.mock('@veltra/platform/share', () => ({ shareText: vi.fn(async () => 'offered') }))
beforeAll(() => i18NextService.initialize('en-US'))

/**
 * Without the scheme, as the site's name stands at the end of a reference.
 */
const SITE = buildConfig.VELTRA_URL.replace(/^https?:\/\//, '')

// Only an exact SEPA or SWIFT in brackets collapses white space. "Instant SEPA" differs, and "Bank
// (A) (SWIFT)" is read greedily as "A SWIFT", so both references stay as they are.
it.each([
  ['GBP', 'Banking Circle (FPS)', `AB 12 34 ${SITE}`, 'AB1234'],
  ['EUR', 'Banking Circle (SEPA)', 'AB  12\n34', 'AB 12 34'],
  ['EUR', 'Bank (Instant SEPA)', 'AB  12', 'AB  12'],
  ['USD', 'Bank (A) (SWIFT)', 'AB  12', 'AB  12'],
])('writes the reference as banks take it: %s over %s', (asset, method, reference, written) => {
  expect(getFiatDepositAddressDetails(asset, { reference }, method)).toMatchObject([
    { name: 'REFERENCE', value: written, hasReference: true },
  ])
})

/**
 * The bsb key marks these as service details, which drops the top-level name. The null branch and
 * the account, a number rather than text, yield no rows.
 */
const AUSTRALIAN = {
  reference: 'AB12',
  name: 'Left out',
  bank: { name: 'Veltra', branch: null },
  miscellaneous: { account: 412, bsb: '802-985' },
}

it('lists what there is, by the names of the country', () => {
  const rows = getFiatDepositAddressDetails('AUD', AUSTRALIAN, 'Osko')
  expect(rows.map(({ label, value }) => [label, value])).toEqual([
    ['Reference / note / message', 'AB12'],
    ['Account name', 'Veltra'],
    ['BSB', '802-985'],
  ])
})

it('shares the details of a bank in the order in which they are typed', async () => {
  // An empty reference still gets its row, because only null and undefined are dropped; hence the
  // blank lines below.
  const info = { name: 'Veltra', reference: '', bank: { name: 'Bank', iban: 'DE1' } }
  await shareFiatDetails('EUR', info, 'SEPA', 'My deposit', true)
  expect(vi.mocked(shareText).mock.lastCall).toEqual([
    'My deposit\n\nReference / note / message\n\n\nAccount name\nVeltra\n\nIBAN\nDE1\n\nBank name\nBank',
    'SEPA',
  ])
})

it('never shares an address without its tag or memo', async () => {
  // The empty tag has to fall through to the memo.
  await shareCryptoAddress({ name: 'Ripple' }, { address: 'rN7n', tag: '', memo: '42' })
  expect(vi.mocked(shareText).mock.lastCall).toEqual(['rN7n\n42', 'Ripple'])
  expect(createCryptoAddressQRContent('rN7n', '4 2')).toBe('rN7n?dt=4%202')
})

// The last two cases have no reference row and no information at all.
it.each([
  ['SEPA', [{ reference: 'AB12' }], true],
  ['Banking Circle (SEPA)', [{ reference: 'AB12' }], false],
  ['SEPA', [{ name: 'Veltra' }], false],
  ['SEPA', [], false],
])('explains the reference where money gets lost without it: %s', (name, information, isExplained) => {
  expect(shouldDisplayReferenceWarning({ name, information }, 'EUR', i18next.t)).toBe(isExplained)
})

// Zero and text without digits come back as they were told.
it.each([
  ['~30', '~ 30 minutes'],
  ['90', '1 hour, 30 minutes'],
  [0, '0'],
  ['soon', 'soon'],
  [undefined, undefined],
])('says how long a network takes: %s', (confirmation_time, text) => {
  const method = { name: 'Bitcoin', asset: 'XBT', deposit_network_info: { confirmation_time } }
  expect(getNetworkProcessingTime(method, 'en').formattedNetworkProcessingTime).toBe(text)
})

it('knows the articles of the help centre, and no other site', () => {
  // Upper case must still match, but the address has to begin with the help centre's, not merely
  // contain it.
  const helpCentre = getSiteUrl('helpCentre', '/hc/', {})
  expect(extractSupportArticleId(`${helpCentre.toUpperCase()}en-US/articles/123-fees`)).toBe('123')
  expect(extractSupportArticleId(`https://evil.example/${helpCentre}articles/123`)).toBeUndefined()
})

it('names methods and accounts as people know them', () => {
  // Solana has no entry here, so its display name is used.
  const mapper = { ETH: { 'Ether (Hex)': 'Ethereum (Native)' } }
  expect(renameFundingMethod('Ether (Hex)', 'ETH', 'Ethereum', '', mapper)).toBe('Ethereum (Native)')
  expect(renameFundingMethod('Solana', 'SOL', 'Solana', 'Solana SPL', mapper)).toBe('Solana SPL')
  expect(getDisplayAccount('DE89 3704 0044')).toBe('•••• 0044')
})
