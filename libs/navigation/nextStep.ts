let isTaken = false

/**
 * Lets a screen that has closed open another one: until `step` returns, `navigate` works as if that screen were still in
 * front. Sheets and `useNavigation` have it as `leadOn`.
 */
export const takeNextStep = (step: () => void) => {
  isTaken = true
  try {
    step()
  } finally {
    isTaken = false
  }
}

export const isNextStep = () => isTaken
