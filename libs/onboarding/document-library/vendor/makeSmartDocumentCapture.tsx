import type { ReactNode } from 'react'
import type { DocumentCode } from '../../documents/documentTypes'
import { initVendor, type VendorCaptureProps, type VendorFlowConfig } from './initVendor'
import { usePowResult, type PowSolver } from './usePowResult'
import { useStartDocumentVerification } from './useStartDocumentVerification'

export interface SmartDocumentCaptureProps extends Omit<VendorCaptureProps, 'inquiryId' | 'background'> {
  documentType: DocumentCode
  /** The app's own way to take the picture. */
  FallbackCapture: () => ReactNode
  views: {
    LoadingDefaultView: () => ReactNode
    BackgroundView?: () => ReactNode
  }
  powSolver?: PowSolver
}

interface SmartDocumentCaptureOptions {
  vendorFlowConfig: VendorFlowConfig
  observers: { captureException: (error: unknown) => void }
}

/**
 * Makes what takes the picture of a document by a vendor, or by the app where the exchange names none, nobody can show the
 * vendor, or the vendor can't be asked.
 */
export const makeSmartDocumentCapture = ({ vendorFlowConfig, observers }: SmartDocumentCaptureOptions) => {
  const { captureException } = observers
  const SmartDocumentCapture = ({
    documentType,
    FallbackCapture,
    views: { LoadingDefaultView, BackgroundView },
    powSolver,
    onError,
    onInitError,
    ...callbacks
  }: SmartDocumentCaptureProps) => {
    const { solution, hasFailed } = usePowResult(captureException, powSolver)
    const { result, isLoading } = useStartDocumentVerification([documentType], solution)
    if (isLoading && !hasFailed) return LoadingDefaultView()

    const vendor = initVendor(result, vendorFlowConfig)
    if (!vendor) return FallbackCapture()
    const report = (tell: (error: unknown) => void) => (error: unknown) => {
      captureException(error)
      tell(error)
    }
    return (
      <vendor.DocumentCapture
        {...callbacks}
        inquiryId={vendor.inquiryIds[0]}
        background={BackgroundView?.()}
        onError={report(onError)}
        onInitError={report(onInitError)}
      />
    )
  }
  return { SmartDocumentCapture }
}
