/** A power of ten, and what stands for it behind a number. */
type Unit = readonly [power: number, name: string]

const NONE: Unit = [0, '']
const ENGLISH: readonly Unit[] = [NONE, [3, 'K'], [6, 'M'], [9, 'B'], [12, 'T']]

/** Not from `Intl`, which can't write them on iPhones. The same letter means another power in another language. */
const UNITS: Readonly<Record<string, readonly Unit[] | undefined>> = {
  de: [NONE, [6, '\u00a0Mio.'], [9, '\u00a0Mrd.'], [12, '\u00a0Bio.']],
  es: [NONE, [3, '\u00a0mil'], [6, '\u00a0M'], [12, '\u00a0B']],
  fr: [NONE, [3, '\u00a0k'], [6, '\u00a0M'], [9, '\u00a0Md'], [12, '\u00a0Bn']],
  it: [NONE, [3, 'K'], [6, '\u00a0Mln'], [9, '\u00a0Mld'], [12, '\u00a0Bln']],
  nl: [NONE, [3, 'K'], [6, '\u00a0mln.'], [9, '\u00a0mld.'], [12, '\u00a0bln.']],
  pt: [NONE, [3, '\u00a0mil'], [6, '\u00a0mi'], [9, '\u00a0bi'], [12, '\u00a0tri']],
  ru: [NONE, [3, '\u00a0тыс.'], [6, '\u00a0млн'], [9, '\u00a0млрд'], [12, '\u00a0трлн']],
  tr: [NONE, [3, '\u00a0B'], [6, '\u00a0Mn'], [9, '\u00a0Mr'], [12, '\u00a0Tn']],
  uk: [NONE, [3, '\u00a0тис.'], [6, '\u00a0млн'], [9, '\u00a0млрд'], [12, '\u00a0трлн']],
  vi: [NONE, [3, '\u00a0N'], [6, '\u00a0Tr'], [9, '\u00a0T'], [12, '\u00a0NT']],
  zh: [NONE, [4, '万'], [8, '亿'], [12, '万亿']],
}

/** The unit in which a size is short. Rounding may lift it into the next one: 999,999 is 1M, not 1000K. */
export const getShortUnit = (locale: string, size: number, decimals: number): Unit => {
  const units = UNITS[locale.split('-')[0] ?? ''] ?? ENGLISH
  const fits = ([power]: Unit, index: number) => {
    const next = units[index + 1]
    return !next || Number((size / 10 ** power).toFixed(decimals)) < 10 ** (next[0] - power)
  }
  return units.find(fits) ?? NONE
}
