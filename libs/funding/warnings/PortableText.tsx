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

type MarkedProps = { span: Span; isPlain: boolean } & Block

const Marked = ({ span: { text = '', marks = [] }, isPlain, markDefs = [] }: MarkedProps): ReactNode => {
  const link = markDefs.find(({ _key, _type }) => _type === 'link' && marks.includes(_key))
  if (link) {
    return (
      <Text
        type={isPlain ? 'label1' : 'label3'}
        accessibilityRole="link"
        onPress={getPortableTextLinkOnPress(link.href)}
      >
        {text}
      </Text>
    )
  }
  if (isPlain || !marks.includes('strong')) return text
  return (
    <Text type="label3" tone="neutral">
      {text}
    </Text>
  )
}

interface PortableTextProps {
  value: PortableTextDocument
  /** Draws a paragraph in place of a small centred text. Strong words are plain then. */
  renderParagraph?: (content: ReactNode, place: number) => ReactNode
}

/** A notice of the content service. Of its rich text it knows paragraphs, strong words and links; all else is plain. */
export const PortableText = ({ value, renderParagraph }: PortableTextProps) =>
  value.map((block, place) => {
    const { children = [], markDefs } = block as Block
    const content = children.map((span, index) => (
      <Marked key={index} span={span} isPlain={renderParagraph !== undefined} markDefs={markDefs} />
    ))
    if (renderParagraph) return renderParagraph(content, place)
    return (
      <Text key={place} type="caption1" textAlign="center" spacingHorizontal={10} spacingVertical={1}>
        {content}
      </Text>
    )
  })
