import { useState } from 'react'

type SecureEntryProps = { secureTextEntry?: boolean; secureEntryInitially?: boolean }

/** Whether a password field hides its text. Starts anew when the field's properties change. */
export const useSecureEntry = ({ secureTextEntry = false, secureEntryInitially }: SecureEntryProps) => {
  const given = secureEntryInitially ?? secureTextEntry
  const [isHidden, setIsHidden] = useState(given)
  const [latest, setLatest] = useState({ secureTextEntry, secureEntryInitially })
  if (latest.secureTextEntry !== secureTextEntry || latest.secureEntryInitially !== secureEntryInitially) {
    setLatest({ secureTextEntry, secureEntryInitially })
    setIsHidden(given)
  }
  return [isHidden, setIsHidden] as const
}
