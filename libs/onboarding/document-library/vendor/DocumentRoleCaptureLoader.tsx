// Part of the package's interface; the app's own screens don't show it.

import { useActorRef, useSelector } from '@xstate/react'
import { pick } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { useEffect, useState, type ComponentType, type ReactNode } from 'react'
import { View } from 'react-native'
import { useConstCallback } from '@veltra/design/hooks'
import { useDocumentProcessor } from '../processor/useDocumentProcessor'
import { isCategorySubmitted, type Category } from '../records/categories'
import type { VerificationFlow } from '../records/processor'
import {
  DocumentCategoryUploadView,
  type CaptureException,
  type CategoryOptions,
} from './DocumentCategoryUploadView'
import { initVendor, type VendorFlowConfig } from './initVendor'
import { usePowResult, type PowSolver } from './usePowResult'
import { useSmartDocumentCapture } from './useSmartDocumentCapture'
import { useStartDocumentVerification } from './useStartDocumentVerification'
import { useTrackingMachine, type TrackingSession } from './useTrackingMachine'
import { vendorFlowMachine } from './vendorFlowMachine'

export interface LoadingProps {
  /** What the host's view for the time of loading shows. */
  Loading?: ComponentType
}

export interface RoleCaptureProps extends CategoryOptions, LoadingProps {
  /** What the documents are for. */
  documentRole: VerificationFlow
  /** The host's own way to take the pictures. */
  FallbackCapture: () => ReactNode
  views: {
    LoadingDefaultView: ComponentType<LoadingProps>
    UploadingOrProcessingView: ComponentType
    SuccessView: ComponentType
    /** Gets the key of a text. */
    ErrorView: ComponentType<{ bodyCopyLangKey: string }>
    WrapperView: ComponentType<{ children: ReactNode }>
  }
  powSolver?: PowSolver
  submitButton?: ReactNode
  reloadButton?: ReactNode
  makeRetryButton?: (retry: () => void) => ReactNode
}

export interface Observers {
  captureException: CaptureException
  trackingSession?: TrackingSession
}

const ERROR_TEXTS = 'account:Verification:Persona:Views:Error:Subtitle'
const COMPONENT = 'SmartDocumentRoleCapture'
const NO_SESSION = { contextID: '', sessionID: '' }
const UNTRACKED = ['xstate.init', 'SET_TRACKING_PARAMS']

/** Those that are done, and the next one. Each keeps its place, by which the vendor's inquiries are found. */
const showOnlyNext = (categories: readonly Category[]) => {
  const next = categories.findIndex(category => !isCategorySubmitted(category))
  return next < 0 ? categories : categories.slice(0, next + 1)
}

interface Props extends RoleCaptureProps {
  country: string
  vendorFlowConfig: VendorFlowConfig
  observers: Observers
}

/** Has a vendor collect all documents that a verification asks for, one after the other. */
export const DocumentRoleCaptureLoader = (props: Props) => {
  const { country, documentRole, vendorFlowConfig, observers, views, FallbackCapture } = props
  const { captureException, trackingSession = NO_SESSION } = observers
  const processor = useDocumentProcessor({ country, verificationFlow: documentRole, captureException })
  const { data, isSuccess } = processor
  const { categories } = data.documentsRequired

  const { solution, hasFailed: hasNoSolution } = usePowResult(captureException, props.powSolver)
  const { result, isLoading } = useStartDocumentVerification(
    categories.map(({ type }) => type),
    solution,
  )

  const isDocumentRoleComplete = useConstCallback(() => isSuccess(data)())
  const [machine] = useState(() =>
    vendorFlowMachine.provide({
      guards: { isDocumentRoleComplete },
      actions: {
        trackSlowLoad: () => captureException('SyncSlowLoadTime', { tags: { component: COMPONENT } }),
      },
    }),
  )
  const flow = useActorRef(machine)
  const { send } = flow
  const isIn = useSelector(flow, ({ tags }) => tags, isEqual)
  useTrackingMachine(flow, 'DocumentRoleCapture', { ...trackingSession, component: COMPONENT }, UNTRACKED)
  useSmartDocumentCapture({ send, isSuccess, docProcessorContext: data })

  // The exchange is done with what the vendor has collected.
  const [inquiry, setInquiry] = useState({ category: '', docTypeKey: 0, id: '' })
  const uploaded = categories.find(({ name }) => name === inquiry.category)
  const isReviewed = isIn.has('processing') && processor.isIdle
  const isAccepted = !!uploaded && isCategorySubmitted(uploaded)
  useEffect(() => {
    if (!isReviewed) return
    send(isAccepted ? { type: 'COMPLETE_PROCESSING' } : { type: 'CALLBACK_ERROR', error: 'REFUSED' })
  }, [isReviewed, isAccepted, send])

  const vendor = initVendor(result, vendorFlowConfig)
  const upload = ({ docTypeKey, id }: Omit<typeof inquiry, 'category'>) =>
    processor.uploadVendorInquiry(docTypeKey, vendor?.name ?? '', id, () =>
      send({ type: 'COMPLETE_UPLOADING' }),
    )
  const register = ({ name: category, key: docTypeKey }: Category, id: string) => {
    setInquiry({ category, docTypeKey, id })
    upload({ docTypeKey, id })
  }
  const retry = () => {
    if (processor.isManualRetry) return processor.manualRetry()
    send({ type: 'COMPLETE_VENDOR_FLOW' })
    upload(inquiry)
  }

  if (isLoading && !hasNoSolution) return null
  if (!vendor) return FallbackCapture()
  const { WrapperView, ErrorView, UploadingOrProcessingView, SuccessView } = views
  const reload = (
    <WrapperView>
      <ErrorView bodyCopyLangKey={`${ERROR_TEXTS}:Reload`} />
      {props.reloadButton}
    </WrapperView>
  )
  return (
    <View testID="document-role-capture">
      {isIn.has('failed')
        ? reload
        : showOnlyNext(categories).map((category, place) => (
            <DocumentCategoryUploadView
              key={`${category.name}-${category.key}`}
              {...pick(props, [
                'WrapperComponent',
                'indexOffset',
                'onLoad',
                'onComplete',
                'onCancel',
                'onError',
              ])}
              category={category}
              place={place}
              vendor={vendor.name}
              DocumentCapture={vendor.DocumentCapture}
              inquiryId={vendor.inquiryIds[place]}
              isFlowBusy={isIn.has('busy')}
              isFlowComplete={isIn.has('complete')}
              send={send}
              register={register}
              captureException={captureException}
            />
          ))}
      {isIn.has('vendorFailed') && reload}
      {(isIn.has('busyFailed') || !!data.apiError || processor.isManualRetry) && (
        <WrapperView>
          <ErrorView bodyCopyLangKey={`${ERROR_TEXTS}:Retry`} />
          {props.makeRetryButton?.(retry)}
        </WrapperView>
      )}
      {isIn.has('busy') && (
        <WrapperView>
          <UploadingOrProcessingView />
        </WrapperView>
      )}
      {isIn.has('complete') && (
        <WrapperView>
          <SuccessView />
          {props.submitButton}
        </WrapperView>
      )}
      {isIn.has('fallback') && FallbackCapture()}
    </View>
  )
}
