/*
 * Stacks an illustration, a title and a list of centred paragraphs in one column with even gaps.
 */
import type { ReactNode } from 'react'
import type { IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { Text, type TextProps } from '@veltra/design/text'
import { Illustration } from './Illustration'

interface IllustratedTextProps {
  illustration: IllustrationName
  title: string
  titleType?: TextProps['type']
  /**
   * Keyed by their position, so the order should stay fixed: an element that moves would take over
   * the state of the place it lands in. Each one is drawn inside a Text, elements too.
   */
  paragraphs: readonly ReactNode[]
}

/** What a whole screen has to say, below a picture of it. */
export const IllustratedText = ({
  illustration,
  title,
  titleType = 'heading4',
  paragraphs,
}: IllustratedTextProps) => (
  <Layout spacingHorizontal={7} gap={4}>
    <Illustration name={illustration} />
    <Text type={titleType} textAlign="center">
      {title}
    </Text>
    {paragraphs.map((paragraph, index) => (
      <Text key={index} type="body1" tone="neutral" textAlign="center">
        {paragraph}
      </Text>
    ))}
  </Layout>
)
