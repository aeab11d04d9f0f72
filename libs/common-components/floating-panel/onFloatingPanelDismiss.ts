import { takeNextStep } from '@veltra/navigation/nextStep'

const CLOSING_MS = 350

/** Takes the next step once a panel has had the time to close. */
export const onFloatingPanelDismiss = (next: () => void) =>
  void setTimeout(() => takeNextStep(next), CLOSING_MS)
