import { useCallback, useState } from 'react'
import { EMPTY_SECTION, type SectionRecord } from '../sections'

/** The selected tab of a strip and the rows that its section has handed over. */
export const useSectionTab = <Tab extends string>(getInitialTab: () => Tab) => {
  const [{ tab, record }, setState] = useState(() => ({ tab: getInitialTab(), record: EMPTY_SECTION }))
  const selectTab = useCallback(
    (selected: Tab) =>
      setState(last => (last.tab === selected ? last : { tab: selected, record: EMPTY_SECTION })),
    [],
  )
  const setRecord = useCallback(
    (handed: SectionRecord) => setState(last => ({ ...last, record: handed })),
    [],
  )
  return { tab, record, selectTab, setRecord }
}
