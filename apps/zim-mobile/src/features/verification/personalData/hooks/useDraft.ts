import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { guardUnsavedPage } from '@veltra/platform/unsavedPage'
import { draftSelector, keepDraft, type Draft } from '../state/draft'

/** What the user has typed, and the way to change it. */
export const useDraft = () => {
  const dispatch = useDispatch()
  const draft = useSelector(draftSelector)
  const hasAnswers = Object.values(draft).some(Boolean)
  useEffect(() => (hasAnswers ? guardUnsavedPage() : undefined), [hasAnswers])
  return {
    draft,
    change: (changes: Draft) => void dispatch(keepDraft(changes)),
  }
}
