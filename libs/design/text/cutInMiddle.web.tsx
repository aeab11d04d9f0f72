import { useLayoutEffect, useRef, type CSSProperties } from 'react'
import type { TextProps } from 'react-native'
import { addDocumentStyle } from '../documentStyle'

/** Enough to compare the end of an address. */
const KEPT_CHARACTERS = 8

// Neither copied nor read: the text itself stands before it as a whole.
addDocumentStyle("[data-end]::before{content:'…' attr(data-end)}")

const measureWidth = (element: Element) => element.getBoundingClientRect().width

/** The width of as many first characters as have room. */
const measureWholeCharacters = (text: Text, room: number) => {
  const range = document.createRange()
  range.setStart(text, 0)
  const measure = (count: number) => {
    range.setEnd(text, count)
    return range.getBoundingClientRect().width
  }
  let fitting = 0
  let tooMany = text.length + 1
  while (tooMany - fitting > 1) {
    const count = Math.floor((fitting + tooMany) / 2)
    if (measure(count) <= room) fitting = count
    else tooMany = count
  }
  return measure(fitting)
}

interface Line {
  text: string
  /** What stands before the end, and the end itself. */
  start: HTMLElement
  end: HTMLElement
}

const lines = new Map<Element, Line>()

/** Reads all before it writes, and the other way round: the browser then lays out a list once, and not once for each row. */
const fit = (elements: readonly Element[]) => {
  const all = elements.flatMap(element => {
    const line = lines.get(element)
    return line ? [{ ...line, element }] : []
  })
  for (const { start, end } of all) {
    start.style.width = 'auto'
    delete end.dataset.end
  }
  // Parts of a pixel count: the line cuts off what is wider by one.
  const cut = all
    .map(line => ({ ...line, room: measureWidth(line.element) }))
    .filter(({ start, room }) => measureWidth(start) > room)
  for (const { text, end } of cut) end.dataset.end = text.slice(-KEPT_CHARACTERS)
  const widths = cut.map(({ start, end, room }) =>
    measureWholeCharacters(start.firstChild as Text, room - measureWidth(end)),
  )
  cut.forEach(({ start }, index) => (start.style.width = `${widths[index]}px`))
}

const observeLines = () => {
  // Tells of new lines, too, all together and before they are painted.
  const observer = new ResizeObserver(entries => fit(entries.map(({ target }) => target)))
  document.fonts?.addEventListener('loadingdone', () => fit([...lines.keys()]))
  return observer
}
let sharedObserver: ResizeObserver | undefined

/**
 * A text whose end always shows. What stands before it ends with a whole character: room left over there would look like
 * a blank, which no address has.
 */
const CutText = ({ children }: { children: string }) => {
  const start = useRef<HTMLSpanElement>(null)
  const end = useRef<HTMLSpanElement>(null)

  useLayoutEffect(() => {
    const element = start.current?.parentElement
    if (!element || !start.current || !end.current) return undefined
    lines.set(element, { text: children, start: start.current, end: end.current })
    const observer = (sharedObserver ??= observeLines())
    observer.observe(element)
    return () => {
      observer.unobserve(element)
      lines.delete(element)
    }
  }, [children])

  return (
    <>
      <span ref={start} style={START}>
        {children}
      </span>
      <span ref={end} style={END} aria-hidden />
    </>
  )
}

/** Browsers cut a text only at its end. */
export const cutInMiddle = ({ children, ellipsizeMode, numberOfLines }: TextProps) =>
  ellipsizeMode === 'middle' && numberOfLines === 1 && typeof children === 'string' ? (
    <CutText>{children}</CutText>
  ) : (
    children
  )

const END: CSSProperties = { display: 'inline-block', whiteSpace: 'pre' }

const START: CSSProperties = { ...END, overflow: 'hidden', verticalAlign: 'bottom' }
