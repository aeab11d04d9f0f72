import { BASE_PATH } from '@veltra/api/address'
import type { CsrfContextId } from '@veltra/api/CsrfContextId'
import { encodeSegmentationHeader } from '@veltra/api/encodeSegmentationHeader'
import { CSRF_TOKEN_HEADER } from '@veltra/api/headers'
import { getVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { SEGMENTATION, segmentation } from '@veltra/api/segmentation'
import { runInSession } from '@veltra/framework/session'
import { handleAPIError } from './ApiError'
import { createClient, type HttpRequest } from './client'

/** A fresh token for a request that changes something. */
const getCsrfTokenById = async (contextId: CsrfContextId) => {
  const auth = globalThis.__internalAuth ?? getVwebRequestConfig()?.csrf?.auth ?? ''
  const url = `${BASE_PATH}/csrf/${contextId}`
  const { data } = await createClient()({ url, headers: { 'Csrf-Auth': auth } })
  const result = data?.result as { csrf_token?: string } | undefined
  return result?.csrf_token ?? ''
}

const CSRF_METHODS: readonly (string | undefined)[] = ['POST', 'PUT', 'PATCH', 'DELETE']

const sendRequest = async (
  description: HttpRequest,
  contextId?: CsrfContextId,
  checkSession?: () => void,
) => {
  if (!contextId || !CSRF_METHODS.includes(description.method)) return createClient()(description)
  const token = await getCsrfTokenById(contextId)
  checkSession?.()
  return createClient()({ ...description, headers: { ...description.headers, [CSRF_TOKEN_HEADER]: token } })
}

interface SegmentationOptions {
  channelID?: number
  deviceType?: number
  product?: number
  feature?: number
}

/** Sends one request for the user of now. This library counts as part of the exchange's web pages, on phones too. */
export const request = (
  description: HttpRequest,
  contextId?: CsrfContextId,
  {
    channelID = SEGMENTATION.Channel.Web,
    deviceType = segmentation.device,
    product = segmentation.product,
    feature = segmentation.feature,
  }: SegmentationOptions = {},
) => {
  const headers = {
    ...description.headers,
    'X-VOrigin': encodeSegmentationHeader(channelID, deviceType, product, feature),
    'X-Veltra-Asset-Name': 'new',
  }
  const work = (checkSession: () => void) => sendRequest({ ...description, headers }, contextId, checkSession)
  return runInSession(work).catch(handleAPIError)
}
