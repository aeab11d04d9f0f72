import type { TextProps } from 'react-native'

/** Enough to compare the end of an address. */
const KEPT_CHARACTERS = 8

/** Browsers cut a text only at its end: its last characters stand apart here, and the part before them is cut. */
export const cutInMiddle = ({ children, ellipsizeMode, numberOfLines }: TextProps) => {
  const isCut = ellipsizeMode === 'middle' && numberOfLines === 1 && typeof children === 'string'
  if (!isCut) return children
  return (
    <span style={{ display: 'inline-flex', maxWidth: '100%', whiteSpace: 'pre' }}>
      <span style={{ overflow: 'hidden', textOverflow: 'ellipsis' }}>
        {children.slice(0, -KEPT_CHARACTERS)}
      </span>
      <span>{children.slice(-KEPT_CHARACTERS)}</span>
    </span>
  )
}
