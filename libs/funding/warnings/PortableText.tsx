import type { ReactNode } from 'react'
import { Text } from '@veltra/design/text'
import { getPortableTextLinkOnPress } from '../details/links'
import type { PortableTextDocument } from '../methods/types'

interface Span {
  text?: string
  /** Names of marks, or keys of links. */
  marks?: readonly string[]
}
interface Block {
  children?: readonly Span[]
  markDefs?: readonly { _key: string; _type: string; href?: string }[]
}

const Marked = ({ span: { text = '', marks = [] }, markDefs = [] }: { span: Span } & Block): ReactNode => {
  const link = markDefs.find(({ _key, _type }) => _type === 'link' && marks.includes(_key))
  if (link) {
    return (
      <Text type="label3" accessibilityRole="link" onPress={getPortableTextLinkOnPress(link.href)}>
        {text}
      </Text>
    )
  }
  if (!marks.includes('strong')) return text
  return (
    <Text type="label3" tone="neutral">
      {text}
    </Text>
  )
}

/** A notice of the content service. Of its rich text it knows paragraphs, strong words and links; all else is plain. */
export const PortableText = ({ value }: { value: PortableTextDocument }) =>
  value.map((block, place) => {
    const { children = [], markDefs } = block as Block
    return (
      <Text key={place} type="caption1" textAlign="center" spacingHorizontal={10} spacingVertical={1}>
        {children.map((span, index) => (
          <Marked key={index} span={span} markDefs={markDefs} />
        ))}
      </Text>
    )
  })
