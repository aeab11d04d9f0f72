/** A few words in one colour; without one, in that of the axes. */
export type LegendPart = { text: string; color?: string }

export type LegendBox = {
  /** The pane's, in pixels from the top of the chart. */
  top: number
  height: number
  /** Parts of one entry stay on one line. */
  entries: readonly (readonly LegendPart[])[]
}

const LINE = 14

/** What doesn't fit into the upper half of a pane would hide what is drawn there. */
const countLines = (height: number) => Math.max(1, Math.floor(height / 2 / LINE))

/** Figures that lie over the chart, at the top left of each pane. Touches go through them. */
export const createLegend = (root: HTMLElement, color: string) => {
  const layer = document.createElement('div')
  layer.className = 'legend'
  layer.style.color = color
  root.append(layer)
  return {
    show(boxes: readonly LegendBox[], width: number) {
      layer.style.width = `${width}px`
      layer.replaceChildren(
        ...boxes.map(({ top, height, entries }) => {
          const box = document.createElement('div')
          box.style.top = `${top}px`
          box.style.maxHeight = `${countLines(height) * LINE}px`
          box.append(
            ...entries.map(parts => {
              const entry = document.createElement('span')
              entry.append(
                ...parts.map(part => {
                  const word = document.createElement('span')
                  word.textContent = part.text
                  if (part.color) word.style.color = part.color
                  return word
                }),
              )
              return entry
            }),
          )
          return box
        }),
      )
    },
    /** How far the words reach down from the top of the chart. */
    getHeight: () => (layer.firstElementChild as HTMLElement | null)?.offsetHeight ?? 0,
    remove: () => layer.remove(),
  }
}
