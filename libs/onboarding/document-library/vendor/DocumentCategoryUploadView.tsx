import { useEffect, type ComponentType, type ReactNode } from 'react'
import { isCategorySubmitted, type Category } from '../records/categories'
import type { VendorCaptureProps } from './initVendor'
import type { VendorFlowEvent } from './vendorFlowMachine'

interface CategoryWrapperProps {
  open: () => boolean
  header: () => string
  complete: () => boolean
  index: () => number
  expandDisabled: () => boolean
  'data-testid': string
  children: ReactNode
}

/** What the host does with each category. */
export interface CategoryOptions {
  WrapperComponent?: ComponentType<CategoryWrapperProps>
  /** What to add to the place of a category, which else counts from 1. */
  indexOffset?: () => number
  onLoad?: () => void
  onComplete?: (inquiry: { inquiryId: string }) => void
  onCancel?: () => void
  onError?: (error: unknown) => void
}

export type CaptureException = (error: unknown, details?: object) => void

interface Props extends CategoryOptions {
  category: Category
  /** Its place, at which its inquiry is, too. */
  place: number
  vendor: string
  DocumentCapture: ComponentType<VendorCaptureProps>
  inquiryId?: string
  isFlowBusy: boolean
  isFlowComplete: boolean
  send: (event: VendorFlowEvent) => void
  /** Gives the exchange what the vendor has collected. */
  register: (category: Category, inquiryId: string) => void
  captureException: CaptureException
}

/** Has a vendor collect one of the documents that a verification asks for. */
export const DocumentCategoryUploadView = (props: Props) => {
  const { category, place, vendor, inquiryId, isFlowBusy, isFlowComplete, send, captureException } = props
  const { DocumentCapture, WrapperComponent, indexOffset = () => 1 } = props
  const { key: docTypeKey, name, type } = category
  useEffect(
    () => send({ type: 'SET_TRACKING_PARAMS', tracking: { vendor, documentCategoryType: type } }),
    [send, vendor, type],
  )

  /** A fault of the host doesn't stop the verification. */
  const tellHost = (tell: () => void) => {
    try {
      tell()
    } catch (error) {
      captureException(error)
    }
  }
  const fail = (error: unknown) => {
    send({ type: 'CALLBACK_ERROR', error })
    captureException('IDVendorOnErrorCallback', { component: 'SmartDocumentCapture', docTypeKey, vendor })
    props.onError?.(error)
  }
  const cancel = () => {
    send({ type: 'CANCEL_FLOW' })
    console.info('User canceled', { docTypeKey, vendor })
    tellHost(() => props.onCancel?.())
  }
  const capture = (
    <DocumentCapture
      inquiryId={inquiryId}
      onLoad={() => {
        send({ type: 'DATA_LOAD' })
        props.onLoad?.()
      }}
      onComplete={inquiry => {
        send({ type: 'COMPLETE_VENDOR_FLOW' })
        props.register(category, inquiry.inquiryId)
        tellHost(() => props.onComplete?.(inquiry))
      }}
      onCancel={cancel}
      onCancelHandler={cancel}
      onError={fail}
      onInitError={fail}
    />
  )
  if (!WrapperComponent) return capture
  const isComplete = isCategorySubmitted(category)
  return (
    <WrapperComponent
      open={() => !isComplete && !isFlowComplete && !isFlowBusy}
      header={() => name}
      complete={() => isComplete || isFlowComplete}
      index={() => place + indexOffset()}
      expandDisabled={() => true}
      data-testid={`section-wrapper-${name.replace(' ', '-').toLowerCase()}`}
    >
      {capture}
    </WrapperComponent>
  )
}
