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
      delete kept.dataset.end
      // Parts of a pixel count: the line cuts off what is wider by one.
      const width = measureWidth(line)
      if (measureWidth(cut) <= width) return
      kept.dataset.end = children.slice(-KEPT_CHARACTERS)
      cut.style.width = `${measureWholeCharacters(cut.firstChild as Text, width - measureWidth(kept))}px`
    }
    fit()
    const observer = new ResizeObserver(fit)
    observer.observe(line)
    document.fonts?.addEventListener('loadingdone', fit)
    return () => {
      observer.disconnect()
      document.fonts?.removeEventListener('loadingdone', fit)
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
