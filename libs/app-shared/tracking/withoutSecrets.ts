import { copyPlainly } from '@veltra/platform/plainCopy'
import { isSecretName } from '@veltra/platform/serviceLog'
import type { Properties } from './SegmentService'

/** Who the user is no event tells either. A "key" is the one-time key of a link. */
const PRIVATE_NAME = /^key$|e-?mail|user_?name/i

/** Links carry the same secrets in their query, also within a message. */
const PRIVATE_PARAMETER = /([?&#](?:key|code|token|secret|password|email|username)=)[^&#\s]+/gi

const isSecret = (name: string) => isSecretName(name) || PRIVATE_NAME.test(name)

const maskLinks = (text: string) => text.replace(PRIVATE_PARAMETER, '$1****')

/** The properties as they may leave the device. */
export const withoutSecrets = (properties: Properties = {}): Properties =>
  copyPlainly(properties, { isSecret, changeText: maskLinks }) as Properties
