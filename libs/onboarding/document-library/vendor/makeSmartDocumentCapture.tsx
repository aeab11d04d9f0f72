import type { ComponentType, ReactNode } from 'react'
import type { DocumentCode } from '../../documents/documentTypes'
import { useProfileSettingsProperties } from '../account/hooks'
import {
  DocumentRoleCaptureLoader,
  type LoadingProps,
  type Observers,
  type RoleCaptureProps,
} from './DocumentRoleCaptureLoader'
import { getExperiment } from './getExperiment'
import { initVendor, type VendorCaptureProps, type VendorFlowConfig } from './initVendor'
import { useFlagsXPlatform, type FlagSources } from './useFlagsXPlatform'
import { usePowResult, type PowSolver } from './usePowResult'
import { useStartDocumentVerification } from './useStartDocumentVerification'

type Errors = 'onError' | 'onInitError'

export interface SmartDocumentCaptureProps
  extends
    Omit<VendorCaptureProps, 'inquiryId' | 'background' | Errors>,
    Partial<Pick<VendorCaptureProps, Errors>>,
    LoadingProps {
  documentType: DocumentCode
  /** The app's own way to take the picture. */
  FallbackCapture: () => ReactNode
  views: {
    LoadingDefaultView: ComponentType<LoadingProps>
    BackgroundView?: ComponentType<{ Background?: ComponentType }>
  }
  Background?: ComponentType
  powSolver?: PowSolver
}

interface SmartDocumentCaptureOptions {
  vendorFlowConfig: VendorFlowConfig
  observers: Observers
}

interface SmartDocumentRoleCaptureProps extends RoleCaptureProps, FlagSources {
  /** Of the documents, when it isn't that of the user. */
  country?: string
}

/**
 * Makes what takes the picture of one document by a vendor, or of all that a verification asks for. The app does it where the
 * exchange names no vendor, nobody can show the vendor, or the vendor can't be asked.
 */
export const makeSmartDocumentCapture = ({ vendorFlowConfig, observers }: SmartDocumentCaptureOptions) => {
  const { captureException } = observers
  const SmartDocumentCapture = ({
    documentType,
    FallbackCapture,
    views: { LoadingDefaultView, BackgroundView },
    Loading,
    Background,
    powSolver,
    onError,
    onInitError,
    ...callbacks
  }: SmartDocumentCaptureProps) => {
    const { solution, hasFailed } = usePowResult(captureException, powSolver)
    const { result, isLoading } = useStartDocumentVerification([documentType], solution)
    if (isLoading && !hasFailed) return <LoadingDefaultView Loading={Loading} />

    const vendor = initVendor(result, vendorFlowConfig)
    if (!vendor) return FallbackCapture()
    const report = (tell?: (error: unknown) => void) => (error: unknown) => {
      captureException(error)
      tell?.(error)
    }
    return (
      <vendor.DocumentCapture
        {...callbacks}
        inquiryId={vendor.inquiryIds[0]}
        background={BackgroundView && <BackgroundView Background={Background} />}
        onError={report(onError)}
        onInitError={report(onInitError)}
      />
    )
  }

  const SmartDocumentRoleCapture = ({
    useFlags,
    allFlags,
    country: countryOfDocuments,
    ...props
  }: SmartDocumentRoleCaptureProps) => {
    const flags = useFlagsXPlatform({ useFlags, allFlags, captureException })
    const { country, isLoading } = useProfileSettingsProperties(countryOfDocuments)
    if (isLoading) return <props.views.LoadingDefaultView Loading={props.Loading} />
    if (!country || getExperiment(flags, country).active) return props.FallbackCapture()
    return (
      <DocumentRoleCaptureLoader
        {...props}
        country={country}
        vendorFlowConfig={vendorFlowConfig}
        observers={observers}
      />
    )
  }
  return { SmartDocumentCapture, SmartDocumentRoleCapture }
}
