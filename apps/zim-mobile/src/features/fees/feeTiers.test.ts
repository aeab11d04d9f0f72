import { expect, it } from 'vitest'
import { feesFromPair, getCurrentTier } from './feeTiers'

const fees = [100, 5000].map(volume => ({ volume, percent_fee: volume / 1000 }))

it.each([
  [undefined, undefined],
  [99, undefined],
  [100, 100],
  [4999.99, 100],
  [5000, 5000],
  [1e9, 5000],
])('finds for a volume of %s the tier that begins at %s', (traded, begin) => {
  expect(getCurrentTier(feesFromPair({ fees }), traded)?.volume).toBe(begin)
})

it('gives makers the fees of takers where they have none of their own', () => {
  const [own] = feesFromPair({ fees, fees_maker: [{ volume: 100, percent_fee: 0 }] })
  const [shared] = feesFromPair({ fees })
  expect([own?.maker, shared?.maker]).toEqual([0, 0.1])
})
