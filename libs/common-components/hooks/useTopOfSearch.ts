import { useEffect, useRef } from 'react'

interface ScrollableList {
  scrollToOffset: (params: { offset: number; animated?: boolean }) => void
}

/** For a list below a search: the best matches come first, and who had scrolled down would see the last ones. */
export const useTopOfSearch = <List extends ScrollableList>(text: string) => {
  const list = useRef<List>(null)
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [text])
  return list
}
