import type { ComponentType, ReactNode } from 'react'
import { toCome } from '@veltra/framework/toCome'
import type { FundingMethodRecord, FundingSDKMethod } from '../methods/types'

interface InstructionsProps {
  /** The exchange code. */
  asset: string
  /** Writes a decimal text as an amount of the asset. */
  formatAsset: (amount: string) => string
  /** Absent while it loads. */
  method?: FundingMethodRecord | FundingSDKMethod
  onConfirm: () => void
}

export type BaseDepositInstructionsViewProps = InstructionsProps & {
  onClose: () => void
  onSupport: () => void
}
export type BaseDepositInstructionsPanelProps = InstructionsProps & {
  onDismiss: () => void
  /** What the panel is drawn into. */
  sheet: ComponentType<{ onDismiss?: () => void; footer?: ReactNode; children?: ReactNode }>
}

/** What users have to know before they see a deposit address, as a screen. */
export const BaseDepositInstructionsView: ComponentType<BaseDepositInstructionsViewProps> = toCome(
  'Deposit instructions',
  () => null,
)
/** The same as a sheet. */
export const BaseDepositInstructionsPanel: ComponentType<BaseDepositInstructionsPanelProps> = toCome(
  'Deposit instructions',
  () => null,
)
