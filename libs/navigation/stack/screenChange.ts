/** Of the routes on a stack, the last one is on top. */
type Shown<Scene extends { key: string }> = { scenes: readonly Scene[]; change?: ScreenChange<Scene> }

/** The way from one top screen to another. Who leaves the stack stays in the picture until it ends. */
export type ScreenChange<Scene> = { from: Scene; to: Scene; isBack: boolean; isFromGone: boolean }

const has = (scenes: readonly { key: string }[], { key }: { key: string }) =>
  scenes.some(scene => scene.key === key)

export const findChange = <Scene extends { key: string }>(
  { scenes: before, change }: Shown<Scene>,
  after: readonly Scene[],
): ScreenChange<Scene> | undefined => {
  const [from, to] = [before.at(-1), after.at(-1)]
  if (!from || !to || from.key === to.key) return change
  const isFromGone = !has(after, from)
  return { from, to, isFromGone, isBack: isFromGone && has(before, to) }
}

/** What to draw, from the bottom up: a screen that goes back leaves above the others, a replaced one below. */
export const getPicture = <Scene extends { key: string }>({ scenes, change }: Shown<Scene>) => {
  if (!change?.isFromGone) return scenes
  return change.isBack ? [...scenes, change.from] : [...scenes.slice(0, -1), change.from, ...scenes.slice(-1)]
}
