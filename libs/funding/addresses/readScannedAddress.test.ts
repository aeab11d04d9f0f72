import { expect, it } from 'vitest'
import { readPaymentLink, readScannedAddress, readSharedAddress } from './readScannedAddress'

it.each([
  ['bc1qar0', 'XBT', { address: 'bc1qar0' }],
  ['bitcoin:bc1qar0?amount=1', 'XBT', { address: 'bc1qar0' }],
  ['rN7n?dt=42', 'XRP', { address: 'rN7n', tagOrMemo: '42' }],
  ['rN7n?dt=', 'XRP', { address: 'rN7n', tagOrMemo: '' }],
  ['rN7n?dt', 'XRP', { address: 'rN7n' }],
  ['rN7n?dt=1&dt=2', 'XRP', { address: 'rN7n' }],
  ['rN7n?dt=a%20b+c%', 'XRP', { address: 'rN7n', tagOrMemo: 'a%20b+c%' }],
  ['rN7n?dt=a%20b+c', 'XRP', { address: 'rN7n', tagOrMemo: 'a b c' }],
  ['any:0xabc', 'USDT', { address: '0xabc' }],
  [':0xabc:1', 'ETH', { address: '0xabc' }],
  ['ripple:rN7n', 'XBT', undefined],
  ['BITCOIN:BC1QAR0', 'XBT', { address: 'bc1qar0' }],
  ['ethereum:0xabc@1?value=1e16', 'ETH', { address: '0xabc' }],
  ['ethereum:0xabc@42161', 'ETH', { address: '0xabc@42161' }],
  ['ethereum:0xabc@1/transfer?address=0xdef', 'USDT', { address: '0xabc@1/transfer' }],
  ['STELLAR:GA7', 'XLM', { address: 'GA7' }],
])('reads %s for %s', (code, assetId, scanned) => {
  expect(readScannedAddress(code, { assetId, method: '' })).toEqual(scanned)
})

it('takes an invoice whatever stands before it', () => {
  const wanted = { assetId: 'XBT', method: 'Bitcoin Lightning' }
  expect(readScannedAddress('lightning:lnbc1', wanted)).toEqual({ address: 'lnbc1' })
})

it.each([
  [' bitcoin:bc1qar0?amount=0.1\n', 'XBT', { address: 'bc1qar0' }],
  ['bitcoin:', 'XBT', undefined],
  ['bc1qar0', 'XBT', undefined],
  ['kaspa:qz0', 'KAS', undefined],
  ['Ethereum:0xAbc', 'USDT', { address: '0xAbc' }],
  ['ripple:rN7n?dt=42', 'XRP', { address: 'rN7n', tagOrMemo: '42' }],
  ['ripple:rN7n?dt=42', 'XBT', undefined],
])('finds in the pasted text "%s" for %s %o', (text, assetId, link) => {
  expect(readPaymentLink(text, assetId)).toEqual(link)
})

it.each([
  [
    'rN7n9otQDd6FczFgLdlqtyMVrn\n2329392276\n',
    { address: 'rN7n9otQDd6FczFgLdlqtyMVrn', tagOrMemo: '2329392276' },
  ],
  ['rN7n 9otQ Dd6F czFg Ldlq tyMV', undefined],
])('finds in the shared text "%s" %o', (text, shared) => {
  expect(readSharedAddress(text)).toEqual(shared)
})
