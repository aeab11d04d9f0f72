import { useDispatch, useSelector } from 'react-redux'
import { draftSelector, keepDraft, type Draft } from '../state/draft'

/** What the user has typed, and the way to change it. */
export const useDraft = () => {
  const dispatch = useDispatch()
  return {
    draft: useSelector(draftSelector),
    change: (changes: Draft) => void dispatch(keepDraft(changes)),
  }
}
