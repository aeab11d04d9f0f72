import { use } from 'react'
import { unstable_TextAncestorContext as TextAncestorContext, type Role } from 'react-native'

type Meaning = { accessibilityRole?: string; role?: Role }

/** Underlines a link within a text, for those who can't tell its colour from that of the words around it. */
export const useLinkLine = ({ accessibilityRole, role }: Meaning) =>
  (role ?? accessibilityRole) === 'link' && use(TextAncestorContext) ? 'underline' : undefined
