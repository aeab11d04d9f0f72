import { readFile } from 'node:fs/promises'
import { basename } from 'node:path'
import subsetFont from 'subset-font'
import type { Plugin } from 'vite'

type Range = readonly [first: number, last: number]

/** What the app's languages are written with, as far as the fonts have it. */
const COMMON: readonly Range[] = [
  [0x20, 0xff],
  [0x152, 0x153],
  [0x2000, 0x2044],
  [0x20ac, 0x20ac],
  [0x2122, 0x2122],
  [0x2190, 0x2199],
  [0x2200, 0x2265],
]
/** Fetched by those who read them: libs/design/fonts.web.ts tells browsers which they are. */
const OTHERS: readonly Range[] = [
  [0x100, 0x151],
  [0x154, 0x17f],
  [0x1a0, 0x1b0],
  [0x2c6, 0x2dd],
  [0x300, 0x323],
  [0x400, 0x491],
  [0x1ea0, 0x1ef9],
  [0x20a0, 0x20bf],
  [0x2100, 0x2121],
  [0x25a0, 0x25cf],
]

const listLetters = (ranges: readonly Range[]) =>
  ranges
    .flatMap(([first, last]) =>
      Array.from({ length: last - first + 1 }, (_none, index) => String.fromCodePoint(first + index)),
    )
    .join('')

/** Browsers get the fonts packed, and with the letters that the app has a use for: a tenth of what phones carry. */
export const webFonts: Plugin = {
  name: 'web-fonts',
  apply: 'build',
  enforce: 'pre',
  load: {
    filter: { id: /\.ttf(\?otherLetters)?$/ },
    async handler(id) {
      const [path = '', query] = id.split('?')
      const letters = listLetters(query ? OTHERS : COMMON)
      const source = await subsetFont(await readFile(path), letters, { targetFormat: 'woff2' })
      const file = this.emitFile({ type: 'asset', name: basename(path, '.ttf') + '.woff2', source })
      return `export default import.meta.ROLLUP_FILE_URL_${file}`
    },
  },
}
