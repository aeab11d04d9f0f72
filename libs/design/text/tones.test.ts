/*
 * Computes the contrast of each text tone with the screen and card backgrounds of its theme, by
 * the WCAG formula.
 */
import { expect, it } from 'vitest'
import * as colors from '../tokens/colors'
import { TEXT_TONE_MAP } from './tones'

/**
 * Takes '#rrggbb' alone: a shorter form gives NaN, which fails the test.
 */
const luminance = (hex: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map(start => parseInt(hex.slice(start, start + 2), 16) / 255)
    .map(channel => (channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/**
 * Sorted, so the order of the arguments doesn't matter. Black on white gives 1.05 / 0.05 = 21.
 */
const contrast = (first: string, second: string) => {
  const [dark = 0, light = 0] = [luminance(first), luminance(second)].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

it.each(Object.entries(TEXT_TONE_MAP))('keeps the tone %s legible on screens and cards', (_, tone) => {
  const contrasts = [
    contrast(tone.light, colors.ZIM_SCREEN_BACKGROUND_COLOR_LIGHT),
    contrast(tone.light, colors.ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT),
    contrast(tone.dark, colors.ZIM_SCREEN_BACKGROUND_COLOR_DARK),
    contrast(tone.dark, colors.ZIM_CONTAINER_BACKGROUND_COLOR_DARK),
  ]
  // The weakest pair decides; 4.5 is the WCAG AA minimum for normal text.
  expect(Math.min(...contrasts)).toBeGreaterThanOrEqual(4.5)
})
