import { addDocumentStyle } from '../documentStyle'
import '../keyPresses.web'
import type { useLinkLine as useNativeLinkLine } from './linkLine'

// A text within another one is a <span>.
addDocumentStyle('span[role=link]{text-decoration-line:underline}')

export const useLinkLine: typeof useNativeLinkLine = () => undefined
