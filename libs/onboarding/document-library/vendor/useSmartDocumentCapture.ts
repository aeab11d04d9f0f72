import { useEffect } from 'react'
import type { ProcessorContext } from '../records/processor'
import type { VendorFlowEvent } from './vendorFlowMachine'

interface Processor {
  send: (event: VendorFlowEvent) => void
  isSuccess: (context: ProcessorContext) => () => boolean
  docProcessorContext: ProcessorContext
}

/** Tells the vendor flow how the documents fare with the exchange. */
export const useSmartDocumentCapture = ({ send, isSuccess, docProcessorContext }: Processor) => {
  const hasSucceeded = isSuccess(docProcessorContext)()
  const { apiError } = docProcessorContext
  useEffect(() => {
    if (hasSucceeded) send({ type: 'COMPLETE_DOCUMENT_ROLE_FLOW' })
  }, [hasSucceeded, send])
  useEffect(() => {
    if (apiError) send({ type: 'ERROR', error: apiError })
  }, [apiError, send])
}
