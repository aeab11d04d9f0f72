/**
 * Translates the short words of the layout props into flexbox values. The prop types come from the
 * keys, so a new entry is accepted as a prop at once.
 */
export const JUSTIFY_MAP = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  between: 'space-between',
  around: 'space-around',
  evenly: 'space-evenly',
} as const

export const ALIGN_MAP = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  stretch: 'stretch',
  baseline: 'baseline',
} as const

export const ALIGN_SELF_MAP = { ...ALIGN_MAP, auto: 'auto' } as const

export type Justify = keyof typeof JUSTIFY_MAP
export type Align = keyof typeof ALIGN_MAP
export type AlignSelf = keyof typeof ALIGN_SELF_MAP
