import { expect, it } from 'vitest'
import { chooseAddress } from './useSelectedCryptoDepositAddress'

const LASTING = { address: 'lasting', expire_time: 0 }
const NEW = { address: 'new', is_new: true }
const EXPIRING = { address: 'expiring', expire_time: '1767225600' }

it.each([
  ['the one that was picked', [EXPIRING, NEW, LASTING], 'lasting', 'lasting'],
  ['the newest, if another asset’s was picked', [EXPIRING, LASTING, NEW], 'elsewhere', 'new'],
  ['one that doesn’t expire', [EXPIRING, LASTING], undefined, 'lasting'],
  ['none that expires', [EXPIRING], undefined, undefined],
])('shows %s', (_rule, addresses, picked, shown) => {
  expect(chooseAddress(addresses, picked)?.address).toBe(shown)
})
