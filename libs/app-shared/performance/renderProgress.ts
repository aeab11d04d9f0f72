type RenderStep = 'rendered' | 'rerendered' | 'interactive'

/** Tells which steps a screen has reached just now. Each is reached once, but for a new render after a new id. */
export const createRenderProgress = () => {
  let rendered: { id: unknown } | undefined
  let isInteractive = false

  const update = (isReady: boolean): RenderStep[] => {
    if (!rendered || !isReady || isInteractive) return []
    isInteractive = true
    return ['interactive']
  }

  const layOut = (id: unknown, isReady: boolean): RenderStep[] => {
    const step = rendered ? 'rerendered' : 'rendered'
    const isNew = !rendered || rendered.id !== id
    rendered = { id }
    return [...(isNew ? [step] : []), ...update(isReady)] as RenderStep[]
  }

  return { layOut, update }
}
