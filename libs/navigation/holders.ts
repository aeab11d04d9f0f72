import type { ComponentType } from 'react'

type Place = { holder: string | null; component?: ComponentType; presentation?: string }

const places = new Map<string, Place>()

const readPresentation = ({ presentation }: { presentation?: string } = {}) => ({ presentation })

/**
 * Tells where screens lie, so that `navigate` and links find them while their navigator has not opened yet.
 * Screens of the root stack have no holder, whoever else offers them too.
 */
export const registerScreens = (
  holder: string | null,
  screens: readonly (readonly [
    name: string,
    component?: ComponentType,
    options?: object,
    ...rest: unknown[],
  ])[],
) => {
  for (const [screen, component, options] of screens) {
    // A tab and its first screen may share a name.
    if (screen === holder) continue
    if (holder === null || !places.has(screen))
      places.set(screen, { holder, component, ...readPresentation(options) })
  }
}

/** The routes around a screen, the outermost first. */
export const getHolders = (screen: string): string[] => {
  const holder = places.get(screen)?.holder
  return holder ? [...getHolders(holder), holder] : []
}

/** What each screen of the stacks shows, by its name. */
export const getScreens = (): ReadonlyMap<string, Place> => places
