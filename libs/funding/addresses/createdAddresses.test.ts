import { expect, it } from 'vitest'
import { addCreatedAddresses } from './createdAddresses'

const create = (address: string, submittedAt: number, method = 'Bitcoin') => ({
  variables: { payload: { asset: 'XBT', method } },
  data: { result: { address } },
  submittedAt,
})

it.each([
  ['that the exchange doesn’t list yet', 30_000, ['old'], ['latest', 'new', 'old']],
  ['before any list is there', 0, undefined, ['latest', 'new']],
  ['once where they are listed', 30_000, ['latest', 'new', 'old'], ['latest', 'new', 'old']],
  ['no longer when a later list lacks them', 200_000, ['old'], ['old']],
])('shows new addresses %s', (_when, listedAt, listed, shown) => {
  const creations = [create('new', 1000), create('latest', 2000), create('other', 2000, 'Liquid')]
  const list = { asset: 'BTC', method: 'Bitcoin', listedAt }
  const addresses = addCreatedAddresses(
    listed?.map(address => ({ address })),
    creations,
    list,
  )
  expect(addresses?.map(({ address }) => address)).toEqual(shown)
})
