import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { partition } from 'es-toolkit/array'
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import { extractPropertyFields } from './extractPropertyFields'
import type { SchemaNodes } from './fieldTypes'
import type { KycFlow } from './flow'

interface NextStep {
  readonly user_action?: string
  readonly data_schema?: { readonly properties?: SchemaNodes }
}

export const groupedAddressPropertyKeys: readonly string[] = ['address1', 'address2', 'city', 'postal_code']

/** The lines of an address are asked together, before everything else. */
export const extractMultipleAddressFieldProperties = (properties: SchemaNodes): SchemaNodes => {
  const [lines, others] = partition(Object.entries(properties), ([key]) =>
    groupedAddressPropertyKeys.includes(key),
  )
  if (lines.length === 0) return properties
  const address = { type: 'object', title: 'address', properties: Object.fromEntries(lines) }
  return { address, ...Object.fromEntries(others) }
}

/** The same as long as nothing about the flow has changed. */
export const generateFlowHash = (flow: KycFlowRecord) => bytesToHex(md5(utf8ToBytes(JSON.stringify(flow))))

/** A flow as the app works with it, with its questions read from their schema. */
export const convertKYCFlow = (flow: KycFlowRecord): KycFlow => {
  const { user_action, data_schema }: NextStep = flow.next ?? {}
  const properties = data_schema?.properties ?? {}
  return {
    ...flow,
    fields: extractPropertyFields(extractMultipleAddressFieldProperties(properties)),
    blocking: flow.modality === 'blocking',
    isLastAttempt: !!properties.knowledge_assessment_uk?.properties?.is_last_attempt?.const,
    userAction: user_action,
    hash: generateFlowHash(flow),
  }
}
