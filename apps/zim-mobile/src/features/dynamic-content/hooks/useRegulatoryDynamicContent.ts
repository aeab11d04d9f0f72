import { toCome } from '@veltra/framework/toCome'

interface RegulatoryContent {
  /** What the user still has to acknowledge. */
  regulatoryDynamicContentItems: readonly { id: string }[]
  isReady: boolean
}

const UNKNOWN: RegulatoryContent = { regulatoryDynamicContentItems: [], isReady: false }

export const useRegulatoryDynamicContent = toCome('Notices that the user has to accept', () => UNKNOWN)
