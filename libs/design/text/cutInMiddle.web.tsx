import { useLayoutEffect, useRef, type CSSProperties } from 'react'
import type { TextProps } from 'react-native'
import { addDocumentStyle } from '../documentStyle'

/** Enough to compare the end of an address. */
const KEPT_CHARACTERS = 8

// No part of the text itself, so that nobody copies it.
addDocumentStyle("[data-after-cut]::before{content:'…'}")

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

/**
 * A text whose end always shows. What stands before it ends with a whole character: room left over there would look like
 * a blank, which no address has.
 */
const CutText = ({ children }: { children: string }) => {
  const start = useRef<HTMLSpanElement>(null)
  const end = useRef<HTMLSpanElement>(null)

  useLayoutEffect(() => {
    const [cut, kept] = [start.current, end.current]
    const line = cut?.parentElement
    if (!cut || !kept || !line) return undefined
    const fit = () => {
      cut.style.width = 'auto'
      delete kept.dataset.afterCut
      // Parts of a pixel count: the line cuts off what is wider by one.
      const width = measureWidth(line)
      if (measureWidth(cut) + measureWidth(kept) <= width) return
      kept.dataset.afterCut = ''
      cut.style.width = `${measureWholeCharacters(cut.firstChild as Text, width - measureWidth(kept))}px`
    }
    fit()
    // The end changes its width with the font alone.
    const observer = new ResizeObserver(fit)
    observer.observe(line)
    observer.observe(kept)
    return () => observer.disconnect()
  }, [children])

  return (
    <>
      <span ref={start} style={START}>
        {children.slice(0, -KEPT_CHARACTERS)}
      </span>
      <span ref={end} style={END}>
        {children.slice(-KEPT_CHARACTERS)}
      </span>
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

// Nobody can observe the size of an inline element.
const END: CSSProperties = { display: 'inline-block', whiteSpace: 'pre' }

const START: CSSProperties = { ...END, overflow: 'hidden', verticalAlign: 'bottom' }
