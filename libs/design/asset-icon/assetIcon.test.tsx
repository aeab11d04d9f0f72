/*
 * Checks the symbols, colours, texts and sizes of asset icons by rendering them and reading the
 * SVG elements that come out. Each icon is drawn within a theme and a small fixed table of asset
 * colours, from which the expected values follow. The symbol lookup is tested by itself, without
 * rendering.
 */
import { render } from '@testing-library/react'
import type { ReactElement } from 'react'
import { describe, expect, it } from 'vitest'
import { getFoundationalComponent } from '../Foundation'
import { ThemeProvider, type ThemeName } from '../theme'
import { color } from '../tokens/colors'
import { AssetColorsProvider, AssetIcon, ZimAssetPairIcon } from '.'
import { findSymbol } from './findSymbol'

/**
 * Keyed by lower-case exchange code, the form in which the colours are looked up, so "BTC" has to
 * find xbt.
 */
const COLORS = { xbt: '#F7931A', eth2: '#2E3192', inj: '#91FAEF' }

const iconsOf = (element: ReactElement, theme: ThemeName = 'light') => {
  const { container } = render(
    <ThemeProvider theme={theme}>
      <AssetColorsProvider value={COLORS}>{element}</AssetColorsProvider>
    </ThemeProvider>,
  )
  // Icons come in document order, so a pair gives its base first. The first child is a path or,
  // without a symbol, a text; both have a fill, and only `path` tells them apart.
  return [...container.querySelectorAll('svg')].map(icon => ({
    circle: icon.style.backgroundColor,
    symbol: icon.firstElementChild?.getAttribute('fill'),
    path: icon.querySelector('path')?.getAttribute('d'),
    text: icon.textContent,
    size: icon.style.width,
  }))
}

describe('the symbol of an asset', () => {
  it.each([
    ['sym_btc', 'sym_xbt'],
    ['sym_doge', 'sym_xdg'],
    ['sym_eth2', 'sym_eth'],
    ['network_bitcoin', 'sym_xbt'],
    ['network_arbitrum_one', 'sym_arb'],
  ])('%s is that of %s', (name, other) => {
    // Without this, two missing symbols would be equal as undefined and the next line would pass.
    expect(findSymbol(name)).toBeDefined()
    expect(findSymbol(name)).toBe(findSymbol(other))
  })

  it('is missing for names without an image', () => {
    // In turn: an unknown asset, an unknown network, an empty name and a name without a prefix.
    expect(['sym_nothing', 'network_nothing', 'sym_', 'bitcoin'].map(findSymbol)).toEqual(
      Array(4).fill(undefined),
    )
  })
})

describe('an asset icon', () => {
  it('shows a staking variant as its asset, whichever code it is given by', () => {
    const [variant] = iconsOf(<AssetIcon asset="XBT.S" />)
    const [plain] = iconsOf(<AssetIcon asset="BTC" />)
    expect(variant).toEqual(plain)
    expect(plain).toMatchObject({ circle: 'rgb(247, 147, 26)', symbol: '#ffffff', size: '24px' })
  })

  it('shows the common code where there is no symbol, and one letter where that is too small to read', () => {
    expect(iconsOf(<AssetIcon asset="WIF" />)[0]).toMatchObject({ text: 'WIF', path: undefined })
    // xxs is 12 points, below the 20 from which more than one letter is shown.
    expect(iconsOf(<AssetIcon asset="WIF" size="xxs" />)[0]?.text).toBe('W')
  })

  it('keeps a dark disc visible on the dark theme and a symbol visible on a pale disc', () => {
    expect(iconsOf(<AssetIcon asset="ETH2.S" />)[0]?.circle).toBe('rgb(46, 49, 146)')
    expect(iconsOf(<AssetIcon asset="ETH2.S" />, 'dark')[0]?.circle).not.toBe('rgb(46, 49, 146)')
    expect(iconsOf(<AssetIcon asset="INJ" />)[0]?.symbol).toBe('#000000')
  })

  it('is black and white in every tone but the primary one', () => {
    expect(iconsOf(<AssetIcon asset="XBT" tone="neutral" />, 'dark')[0]).toMatchObject({
      circle: 'rgb(0, 0, 0)',
      symbol: color.white.pure,
    })
  })
})

describe('a pair icon', () => {
  // The named sizes start at 24, so the half-size badge of smaller icons can be reached only with
  // raw points.
  const PairIcon = getFoundationalComponent(ZimAssetPairIcon)

  // At 23 points the base is 23 - 4 = 19, and the quote is 23 / 2 - 4 = 7.5.
  it.each([
    [40, '36px', '16px'],
    [32, '28px', '10px'],
    [23, '19px', '7.5px'],
    [20, '16px', '6px'],
  ])('of %i points has a base icon of %s and a quote icon of %s', (size, base, quote) => {
    expect(iconsOf(<PairIcon base="BTC" quote="USD" size={size} />).map(icon => icon.size)).toEqual([
      base,
      quote,
    ])
  })

  it('has a grey disc for an asset without a colour', () => {
    const [base] = iconsOf(<ZimAssetPairIcon base="SOL" quote="USD" />)
    // SOL isn't in COLORS. A pair's lg is 36 points, which leaves 32 for the base, just the lg of
    // a single icon, so the two can be compared whole.
    expect(base).toEqual(iconsOf(<AssetIcon asset="SOL" size="lg" circleColor={color.grey[500]} />)[0])
  })
})
