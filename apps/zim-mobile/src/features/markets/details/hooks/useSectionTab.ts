import { useState } from 'react'
import { EMPTY_SECTION } from '../sections'

/**
 * The selected tab of a strip and the rows that its section has handed over. Those of the last tab stay until the next hands
 * its own: without rows the page could be too short to stay where it is.
 */
export const useSectionTab = <Tab extends string>(getInitialTab: () => Tab) => {
  const [tab, selectTab] = useState(getInitialTab)
  const [record, setRecord] = useState(EMPTY_SECTION)
  return { tab, record, selectTab, setRecord }
}
