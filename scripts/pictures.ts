import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { launchChromium } from '../e2e/chromium'
import { Foundation } from '../libs/design/Foundation'
import { APP, ROOT } from './run'

/**
 * Draws the pictures of the app that phones show outside of it, from the mark of its icon set. They are kept in assets:
 * after a change of the mark run `npx tsx scripts/pictures.ts`.
 */
const { black, purple, white } = Foundation.color
const BRAND = purple[500]
const WHITE = white.pure

interface Picture {
  size: number
  color: string
  background?: string
  /** Of the mark, as a part of the picture's. */
  width: number
}

const PICTURES: Readonly<Record<string, Picture>> = {
  icon: { size: 1024, color: WHITE, background: BRAND, width: 0.56 },
  // iPhones draw a dark background of their own, and tint all that is light.
  'icon-dark': { size: 1024, color: purple[400], width: 0.56 },
  'icon-tinted': { size: 1024, color: WHITE, background: black.pure, width: 0.56 },
  // Android cuts each phone's own shape out of the middle two thirds.
  'icon-android': { size: 1024, color: WHITE, width: 0.38 },
  notification: { size: 96, color: WHITE, width: 0.9 },
  // As large in their frame as the icon set draws the mark, so that the app's own splash screen takes over unseen.
  'splash-light': { size: 480, color: BRAND, width: 21 / 24 },
  'splash-dark': { size: 480, color: WHITE, width: 21 / 24 },
}

const mark = /solid: '(.+)'/.exec(readFileSync(`${ROOT}/libs/design/icons/Veltra.ts`, 'utf8'))?.[1]

/** The mark is 21 wide in a frame of 24. */
const draw = ({ size, color, background = 'none', width }: Picture) => {
  const frame = 21 / width
  const start = 12 - frame / 2
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}"
    viewBox="${start} ${start} ${frame} ${frame}" style="display: block; background: ${background}"
  ><path d="${mark}" fill="${color}"/></svg>`
}

mkdirSync(`${APP}/assets`, { recursive: true })
const browser = await launchChromium()
const page = await browser.newPage()
for (const [name, picture] of Object.entries(PICTURES)) {
  await page.setViewportSize({ width: picture.size, height: picture.size })
  await page.setContent(`<style>body { margin: 0 }</style>${draw(picture)}`)
  writeFileSync(`${APP}/assets/${name}.png`, await page.screenshot({ omitBackground: true }))
}
await browser.close()
