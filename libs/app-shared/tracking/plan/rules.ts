import { SEGMENTATION } from '@veltra/api/segmentation'
import type { EventSchema } from './validateEventAgainstSchema'

const text = { type: 'string' } as const
const oneOf = (table: Readonly<Record<string, number>>) => ({ enum: Object.keys(table) })

/** Where each event comes from. */
const origin = {
  language: text,
  deviceLanguage: text,
  device: oneOf(SEGMENTATION.Device),
  product: oneOf(SEGMENTATION.Product),
  feature: oneOf(SEGMENTATION.Feature),
  channel: oneOf(SEGMENTATION.Channel),
}

const planned = (
  event: string,
  properties: NonNullable<EventSchema['properties']>,
  required: readonly string[],
) => ({
  jsonSchema: {
    $id: event.replaceAll(' ', '_'),
    $schema: 'http://json-schema.org/draft-07/schema#',
    type: 'object',
    properties: { ...origin, ...properties },
    required: [...required, 'device', 'product', 'feature', 'channel'],
  } satisfies EventSchema,
})

/** The planned events. Besides their own properties they may carry others, such as a screen's parameters. */
export const rules = [planned('Screen Viewed', { name: text }, ['name'])]
