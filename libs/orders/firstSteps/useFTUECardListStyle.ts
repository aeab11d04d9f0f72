import { useMemo } from 'react'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import { ftueStepSelector } from './ftue'

/** The room that lists leave below their last row for the card. */
export const FTUE_CARD_HEIGHT = 84

/** The end of a list that the card for the next step lies over. */
export const useFTUECardListStyle = ({
  listHasMore,
  listIsEmpty,
}: {
  listHasMore: boolean
  listIsEmpty: boolean
}) => {
  const hasStep = !!useSelectorWhenFocused(ftueStepSelector)
  return {
    listContainerStyle: useMemo(
      () => (hasStep && !listIsEmpty ? { paddingBottom: FTUE_CARD_HEIGHT } : undefined),
      [hasStep, listIsEmpty],
    ),
    listFooterStyle: useMemo(
      () => (hasStep && listHasMore ? { marginBottom: -16 } : undefined),
      [hasStep, listHasMore],
    ),
  }
}
