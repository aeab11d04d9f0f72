import { use, useLayoutEffect, type RefObject } from 'react'
import type { ScrollView } from 'react-native'
import { addDocumentStyle } from '../documentStyle'
import { ScreenScrollableContext } from './ScreenContext'

const hasFixedBars = () => {
  const probe = document.createElement('div')
  probe.style.cssText = 'position:absolute;width:99px;height:99px;overflow:scroll'
  document.body?.append(probe)
  const isNarrower = probe.clientWidth < probe.offsetWidth
  probe.remove()
  return isNarrower
}

// Some systems always show the bars. Others lay them over the content, and would stop that if they had a look of their own.
if (hasFixedBars()) {
  addDocumentStyle(`
    ::-webkit-scrollbar { width: 12px; height: 12px }
    ::-webkit-scrollbar-track { margin: var(--covered-above, 0) 0 var(--covered-below, 0) }
    ::-webkit-scrollbar-thumb { border: 3px solid transparent; border-radius: 6px; background: #85859280 content-box }
    ::-webkit-scrollbar-thumb:hover { background-color: #858592c0 }`)
}

/** Keeps the bar clear of the header and the footer that lie over its ends. */
export const useFreeBar = (scroller: RefObject<ScrollView | null>) => {
  const { topInset = 0, bottomInset = 0 } = use(ScreenScrollableContext) ?? {}
  useLayoutEffect(() => {
    const element = scroller.current?.getScrollableNode() as HTMLElement | undefined
    element?.style.setProperty('--covered-above', `${topInset}px`)
    element?.style.setProperty('--covered-below', `${bottomInset}px`)
  }, [scroller, topInset, bottomInset])
}
