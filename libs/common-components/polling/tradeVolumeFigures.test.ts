import { expect, it } from 'vitest'
import { transformTradeVolume } from '@veltra/user-account/tradeVolume/effects'
import { getTradeVolumeFigures } from './tradeVolumeFigures'

const volume = {
  currency: 'USD',
  volume: '123.45',
  fees: { XBTUSD: { fee: '0.2500', next_fee: 0.2, next_volume: '500' } },
  fees_maker: { XBTUSD: { fee: 0 } },
}

it('tells how far the next tier is', () => {
  expect(getTradeVolumeFigures(volume, 'XBTUSD', 1)).toEqual({
    currentVolume: 123.45,
    volumeValueUntilNext: 376.55,
    progress: 25,
    currentMakerFee: '0',
    currentTakerFee: '0.25',
    nextMakerFee: null,
    nextTakerFee: '0.2',
  })
})

it('has no figure for what it lacks', () => {
  expect(getTradeVolumeFigures(volume, 'XBTUSD', null)).toMatchObject({
    currentVolume: null,
    progress: null,
    currentTakerFee: '0.25',
  })
  expect(getTradeVolumeFigures(volume, 'ETHUSD', 2)).toMatchObject({
    currentVolume: 246.9,
    volumeValueUntilNext: null,
    currentTakerFee: null,
  })
  expect(Object.values(getTradeVolumeFigures(null, 'XBTUSD', 1)).every(figure => figure === null)).toBe(true)
})

it('takes what takers pay for the fee of makers where a market has none for them', () => {
  const fees = [{ pair: 'XXBTZUSD', fee: '0.2500' }]
  const record = transformTradeVolume({ asset: 'ZUSD', volume: '5', fees })
  expect(getTradeVolumeFigures(record, 'XBTUSD', 1)).toMatchObject({
    currentVolume: 5,
    currentMakerFee: '0.25',
    currentTakerFee: '0.25',
  })
})
