import { useEffect, useState } from 'react'

/**
 * Screens that ask for second factors lie over one another and all hear the answer. It belongs to the one that opened the
 * prompt last: a code that was typed to change a setting must never send the withdrawal beneath.
 */
export const createPromptOwnership = () => {
  let owner: object | undefined

  const usePromptOwnership = () => {
    const [ownership] = useState(() => ({
      take: () => void (owner = ownership),
      release: () => {
        if (owner === ownership) owner = undefined
      },
      isOwner: () => owner === ownership,
    }))
    useEffect(() => ownership.release, [ownership])
    return ownership
  }
  return usePromptOwnership
}
