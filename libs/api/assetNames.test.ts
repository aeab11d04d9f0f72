import { describe, expect, it } from 'vitest'
import {
  getCommonAssetName,
  getInverseCommonAssetName,
  isAssetOnHold,
  isParachainAsset,
  isStakingAsset,
  isYen,
  legacyToModernAssetId,
  legacyToModernAssetPairId,
  modernAssetIdToLegacy,
  modernToLegacyAssetPairId,
  nonStakingAsset,
  underlyingAsset,
} from './assetNames'

describe('common names', () => {
  it.each([
    ['XBT', 'BTC'],
    ['XDG', 'DOGE'],
    ['ETH', 'ETH'],
  ])('shows %s as %s and finds it again', (code, name) => {
    expect(getCommonAssetName(code)).toBe(name)
    expect(getCommonAssetName(name)).toBe(name)
    expect(getInverseCommonAssetName(name)).toBe(code)
  })
})

describe('legacy codes', () => {
  it.each([
    ['XXBT', 'XBT'],
    ['ZUSD', 'USD'],
    ['VFEE', 'FEE'],
    ['DOT', 'DOT'],
    ['USDT', 'USDT'],
  ])('maps the asset %s to %s and back', (legacy, modern) => {
    expect(legacyToModernAssetId(legacy)).toBe(modern)
    expect(modernAssetIdToLegacy(modern)).toBe(legacy)
  })

  it.each([
    ['XXBTZUSD', 'XBTUSD'],
    ['XETHXXBT', 'ETHXBT'],
    ['ZEURZUSD', 'EURUSD'],
    ['USDTZUSD', 'USDTUSD'],
    ['DOTUSD', 'DOTUSD'],
  ])('maps the pair %s to %s and back', (legacy, modern) => {
    expect(legacyToModernAssetPairId(legacy)).toBe(modern)
    expect(modernToLegacyAssetPairId(modern)).toBe(legacy)
  })

  it('looks pair ids up and never computes them', () => {
    expect(legacyToModernAssetPairId('XXBTZAUD')).toBe('XXBTZAUD')
    expect(modernToLegacyAssetPairId('XBTAUD')).toBe('XBTAUD')
  })

  it('keeps an absent code absent', () => {
    expect(legacyToModernAssetId(undefined)).toBeUndefined()
    expect(legacyToModernAssetPairId(undefined)).toBeUndefined()
  })
})

it('knows the yen in any case and nothing else', () => {
  expect(['JPY', 'zjpy', 'zJpY'].every(isYen)).toBe(true)
  expect(['XJPY', 'JPYZ', '', undefined].some(isYen)).toBe(false)
})

it.each([
  ['ETH2.S', 'ETH2', { staked: true, parachain: false, onHold: false }],
  ['DOT.P', 'DOT', { staked: false, parachain: true, onHold: false }],
  ['DOT.S.HOLD', 'DOT', { staked: true, parachain: false, onHold: true }],
  ['USD.HOLD', 'USD', { staked: false, parachain: false, onHold: true }],
  ['XBT', 'XBT', { staked: false, parachain: false, onHold: false }],
  ['S', 'S', { staked: false, parachain: false, onHold: false }],
])('reads the marks of %s, which stands for %s', (code, plain, { staked, parachain, onHold }) => {
  expect(underlyingAsset(code)).toBe(plain)
  expect([isStakingAsset(code), isParachainAsset(code), isAssetOnHold(code)]).toEqual([
    staked,
    parachain,
    onHold,
  ])
})

it('takes only the staking mark off for the asset record', () => {
  expect(nonStakingAsset('ETH2.S')).toBe('ETH2')
  expect(nonStakingAsset('DOT.P')).toBe('DOT.P')
})
