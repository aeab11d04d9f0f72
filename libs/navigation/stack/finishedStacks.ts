/** States of stacks, by their keys, that were left for good. */
const finished = new Set<string>()

/** Says that all which a stack holds now is over. A browser still knows the way back to it. */
export const finishStack = (key: string) => void finished.add(key)

export const isStackFinished = (key: string) => finished.has(key)
