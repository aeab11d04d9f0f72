import { useState } from 'react'

interface Choice {
  value: boolean
  isSent: boolean
}

/**
 * What the user has just chosen shows at once. When nothing is on its way any more, the switch shows what is stored again,
 * so that a change that failed doesn't look like one that was made.
 */
export const useChosenValue = (stored: boolean, isSaving: boolean) => {
  const [choice, setChoice] = useState<Choice>()
  if (choice?.isSent && !isSaving) setChoice(undefined)
  return [choice?.value ?? stored, setChoice] as const
}
