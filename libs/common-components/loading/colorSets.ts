import { Foundation } from '@veltra/design/Foundation'

const { grey } = Foundation.color

/** The base colour, and the one that comes and goes over it. */
export const COLOR_SETS = {
  light: ['rgb(250, 250, 250)', 'rgb(238, 238, 238)'],
  lightGrey: ['rgb(226, 226, 226)', 'rgb(214, 214, 214)'],
  dark: ['rgb(101, 101, 101)', 'rgb(67, 67, 67)'],
  accentStrong: ['rgb(137, 104, 255)', 'rgb(163, 138, 252)'],
  accentLight: ['rgb(238, 236, 251)', 'rgb(222, 217, 247)'],
  lightFoundation: [grey['opacity-8'], grey['opacity-12']],
  darkFoundation: [grey['opacity-12'], grey['opacity-16']],
} as const

export type ColorSet = keyof typeof COLOR_SETS
