import type { SchemaNode, SchemaNodes } from './fieldTypes'

interface FlowCategory {
  readonly text: string
  /** Of the question that belongs to the category. */
  readonly key?: string
}

/** What a knowledge test is about, question by question. */
export const getFlowCategories = (properties: SchemaNodes = {}, question?: string): FlowCategory[] =>
  Object.entries(properties).flatMap(([key, node]: [string, SchemaNode]) => {
    if (key === 'category') return [{ text: String(node.const ?? ''), key: question }]
    return node.properties ? getFlowCategories(node.properties, key) : []
  })
