// Part of the package's interface; the app's own screens don't call it.

import { useActorRef, useSelector } from '@xstate/react'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { subscribeToSession } from '@veltra/framework/session'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { computeProcess } from '../flows/getDocumentFlow'
import type { DocumentTag, UserDocuments } from '../records/documents'
import type { DataDeps, ProcessorContext, ProcessorOptions, VerificationFlow } from '../records/processor'
import type { Translate } from '../requirements/generateRequiredDocuments'
import { waitingOnAutomatedCheck } from '../states/polling'
import { makeSetDocuments } from './changes'
import { change, createDocumentProcessorMachine } from './createDocumentProcessorMachine'
import type { UploadEvent } from './events'
import { deleteDocuments, documentDeleteAllowed, isSuccess, noSuccessFireworks } from './outcome'

interface ProcessorInput {
  country: string
  verificationFlow: VerificationFlow
  dataDeps?: DataDeps
  options?: ProcessorOptions
  captureException: ProcessorContext['captureException']
}

/** Runs the processor of a verification's documents as long as the component is shown, for the user of its start. */
export const useDocumentProcessor = (input: ProcessorInput) => {
  const { country, verificationFlow, dataDeps, captureException } = input
  const { t, i18n } = useTranslation()
  const { isCorp, applyingTier, options } = computeProcess(input)
  const [machine] = useState(() => {
    // The exchange names its documents, too.
    const translate: Translate = (key, text) => (i18n.exists(key) ? t(key) : text)
    return createDocumentProcessorMachine(
      applyingTier,
      country,
      verificationFlow,
      captureException,
      dataDeps,
      options,
    ).provide({ actions: { setDocuments: change(makeSetDocuments(translate)) } })
  })
  const actor = useActorRef(machine)
  const data = useSelector(actor, ({ context }) => context)
  const state = useSelector(actor, ({ value }) => value)
  useEffect(() => subscribeToSession(() => actor.stop()), [actor])

  // A change that comes amid an upload waits for its end.
  const isIdle = state === 'idle'
  const { formValues, uboId } = dataDeps ?? {}
  const countOwners = (deps?: DataDeps) => deps?.formValues?.uboOwners?.length
  const hasNewForm = isIdle && !!formValues && countOwners(data.dataDeps) !== countOwners(dataDeps)
  const hasNewOwner = isIdle && data.dataDeps?.uboId !== uboId
  const refresh = useEffectEvent(() => {
    if (hasNewForm) actor.send({ type: 'CONDITIONAL_REFRESH', formValues })
    if (hasNewOwner) actor.send({ type: 'UBO_REFRESH', uboId })
  })
  useEffect(() => refresh(), [hasNewForm, hasNewOwner])

  const preUploadCB: UploadEvent['preUploadCB'] = (files, docTypeKey, docSubTypeKey, tags) =>
    options.preUploadFile?.(files, docTypeKey, docSubTypeKey, tags) ?? { files, tags }
  const postUploadCB = (documents: UserDocuments) =>
    options.postUploadFile?.(options.documentsOverride?.(documents, country, dataDeps, options) ?? documents)

  return {
    data,
    retries: data.retries,
    progressStates: data.progressStates,
    hasUploadInProgress: () =>
      Object.values(data.progressStates).some(ofType => Object.values(ofType).some(progress => progress > 0)),
    uploadDocument:
      (docTypeKey: number, docSubTypeKey: number, tags: readonly DocumentTag[] = []) =>
      (files: readonly Blob[]) =>
        actor.send({ type: 'UPLOAD', files, docTypeKey, docSubTypeKey, tags, preUploadCB, postUploadCB }),
    uploadVendorInquiry: (
      docTypeKey: number,
      vendor: string,
      docFlowId: string,
      onComplete: () => void,
      tags: readonly DocumentTag[] = [],
    ) => actor.send({ type: 'UPLOAD_VENDOR', vendor, docFlowId, docTypeKey, tags, postUploadCB: onComplete }),
    deleteDocuments,
    documentDeleteAllowed,
    updateSelectedSubType: (categoryType: string, categorySubType: number) =>
      actor.send({ type: 'SELECT_SUBTYPE', categoryType, categorySubType }),
    manualRetry: () => actor.send({ type: 'RETRY' }),
    isSuccess: isCorp ? noSuccessFireworks : isSuccess,
    isProcessing: waitingOnAutomatedCheck,
    isManualRetry: state === 'manualRetry',
    /** Nothing is sent or followed. */
    isIdle,
  }
}
