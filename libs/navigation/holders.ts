const holders = new Map<string, string | null>()

/**
 * Tells where screens lie, so that `navigate` and links find them while their navigator has not opened yet.
 * Screens of the root stack have no holder, whoever else offers them too.
 */
export const registerScreens = (holder: string | null, screens: readonly string[]) => {
  for (const screen of screens) {
    // A tab and its first screen may share a name.
    if (screen === holder) continue
    if (holder === null || !holders.has(screen)) holders.set(screen, holder)
  }
}

/** The routes around a screen, the outermost first. */
export const getHolders = (screen: string): string[] => {
  const holder = holders.get(screen)
  return holder ? [...getHolders(holder), holder] : []
}

/** Whether any stack has the screen. */
export const isPlaced = (screen: string) => holders.has(screen)
