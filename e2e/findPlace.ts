import type { Locator } from 'playwright-core'

type Place = { x: number; y: number; width: number; height: number }

/** Where an element lies once it has come to rest, however rarely a busy machine draws it on its way. */
export async function findPlace(element: Locator): Promise<Place> {
  await element.waitFor({ timeout: 15_000 })
  const find = async () => (await element.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  const draw = () =>
    element.page().evaluate(() => new Promise(drawn => setTimeout(() => requestAnimationFrame(drawn), 50)))
  let [before, place] = [await find(), await find()]
  do {
    await draw()
    ;[before, place] = [place, await find()]
  } while (place.x !== before.x || place.y !== before.y)
  return place
}
