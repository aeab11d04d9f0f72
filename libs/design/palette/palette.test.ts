import { describe, expect, it } from 'vitest'
import { BaseThemes } from './baseThemes'
import { getCoinColor, getDarkCoinColor } from './coinColor'
import { getAssetImageColor, toVisibleOnDark } from './assetContrast'
import { ColorPalettes } from './ColorPalettes'
import { blacken, contrast, mix, parseColor, whiten } from './colorMath'
import { colors } from './colors'
import type { Palette } from './ref'
import { resolvePalette } from './resolvePalette'

const resolve = (palettes: { base: Palette; dark: Palette }) => ({
  base: resolvePalette(palettes.base),
  dark: resolvePalette({ ...palettes.base, ...palettes.dark }),
})

describe('the base themes', () => {
  const { base, dark } = resolve(BaseThemes)

  it.each([
    ['buttonBorderPrimary', colors.P400, colors.P300],
    ['buttonBorderQuaternary', 'transparent', 'transparent'],
    ['textActioned', colors.I600, colors.White],
    ['warning', '#EC9F05', '#EC9F05'],
    ['btc', '#F19938', '#F19938'],
    ['iconButtonBackground', 'rgba(93, 69, 220, 0.2)', 'rgba(137, 104, 255, 0.25)'],
  ])('resolves %s in the theme in force', (key, inBase, inDark) => {
    expect([base[key], dark[key]]).toEqual([inBase, inDark])
  })
})

describe('the palettes of the app', () => {
  const { base, dark } = resolve(ColorPalettes)

  it('answers every key in both themes', () => {
    expect(Object.keys(ColorPalettes.dark).filter(key => !(key in ColorPalettes.base))).toEqual([])
    expect(Object.values({ ...base, ...dark }).every(color => /^(#|rgba?\(|transparent)/.test(color))).toBe(
      true,
    )
  })

  it('lays its own colours over the legacy dark theme and keeps the rest of it', () => {
    expect(dark).toMatchObject({
      textPrimary: colors.NT300,
      toastBackground: '#252525',
      backgroundSecondary: colors.Black,
      backgroundTertiary: colors.N650,
      positive: colors.G100,
      White: colors.White,
      itemPressedBackground: colors.N600,
    })
  })

  it.each([
    ['textPrimary', 'backgroundPrimary'],
    ['textSecondary', 'backgroundPrimary'],
    ['buttonPrimaryActiveText', 'buttonPrimaryActiveBackground'],
    ['buttonBuyActiveText', 'buttonBuyActiveBackground'],
    ['buttonSellActiveText', 'buttonSellActiveBackground'],
    ['toastTextColor', 'toastBackground'],
    ['importantBlockText', 'importantBlockBackground'],
    ['networkIssuesBlockText', 'networkIssuesBlockBackground'],
  ])('keeps %s readable on %s', (text, background) => {
    for (const theme of [base, dark])
      expect(contrast(theme[text] ?? '', theme[background] ?? '')).toBeGreaterThan(4.5)
  })
})

describe('colour maths', () => {
  it('blends channel by channel', () => {
    expect(mix('#000000', '#ffffff', 0.2)).toBe('#333333')
  })

  it('darkens a colour within its hue and leaves pure white white', () => {
    expect(blacken('#91f097', 0.2)).toBe('#91ED97')
    expect(whiten('#ffffff', 0.5)).toBe('#FFFFFF')
  })
})

describe('asset colours', () => {
  it.each([
    [['BTC'], '#F19938'],
    [['XBT', 'base'], '#F7941A'],
    [['ETH', 'base', undefined, '#123456'], '#123456'],
    [['nothing', 'base', '#654321'], '#654321'],
    [['nothing'], undefined],
    [['aapl', 'base'], '#000000'],
    [['aapl', 'dark'], '#FFFFFF'],
    [['BTC', 'dark'], '#F19938'],
    [[undefined, 'dark', undefined, '#123456'], '#8968ff'],
  ])('finds the colour for %j', (args, color) => {
    expect(getCoinColor(...(args as Parameters<typeof getCoinColor>))).toBe(color)
  })

  it('remembers the first dark colour of a code', () => {
    const first = getDarkCoinColor('NEW', '#F19938')
    expect(getDarkCoinColor('NEW', '#00FF00')).toBe(first)
    expect(getDarkCoinColor('new', '#00FF00')).toBe('#00FF00')
  })

  it('raises a dark colour until it stands out, by four steps at most', () => {
    expect(contrast(toVisibleOnDark('#2E3192'), colors.N650)).toBeGreaterThanOrEqual(2.5)
    expect(toVisibleOnDark('#000033')).toBe('#0000FF')
    expect(parseColor(toVisibleOnDark('#23292F')).channels.every(value => value < 0.6)).toBe(true)
  })

  it.each([
    ['#ffffff', '#000000'],
    ['#fff', '#000000'],
    ['#FFFC00', '#000000'],
    ['#5841D8', '#ffffff'],
    ['#F19938', '#ffffff'],
    [undefined, '#ffffff'],
  ])('draws on %s in %s', (color, image) => {
    expect(getAssetImageColor(color)).toBe(image)
  })
})
