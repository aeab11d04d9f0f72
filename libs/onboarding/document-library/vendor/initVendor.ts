import type { ComponentType, ReactNode } from 'react'
import type { VerificationStart } from './useStartDocumentVerification'

export interface VendorCaptureProps {
  inquiryId?: string
  /** Lies behind the vendor's own views. */
  background?: ReactNode
  onLoad?: () => void
  onComplete: (inquiry: { inquiryId: string }) => void
  onCancel: () => void
  /** The same, by the name that it has where a vendor collects several documents. */
  onCancelHandler?: () => void
  onError: (error: unknown) => void
  onInitError: (error: unknown) => void
}

/** The vendors that this app can show, by the names that the exchange has for them. */
export type VendorFlowConfig = Readonly<Partial<Record<string, ComponentType<VendorCaptureProps>>>>

/** What shows the vendor that the exchange has chosen; nothing where the app takes the pictures itself. */
export const initVendor = ({ vendor, config }: VerificationStart = {}, vendors: VendorFlowConfig = {}) => {
  const DocumentCapture = vendor && config && vendors[vendor]
  return DocumentCapture ? { name: vendor, DocumentCapture, inquiryIds: config.inquiryIds ?? {} } : undefined
}
