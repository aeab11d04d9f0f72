import { Validator, type Schema } from '@cfworker/json-schema'
import type { Properties } from '../SegmentService'

export interface EventSchema {
  $id?: string
  $schema?: string
  type?: 'object'
  properties?: Readonly<Record<string, Schema>>
  required?: readonly string[]
}

/** What is wrong with the properties. An event without a schema may carry anything. */
export const validateEventAgainstSchema = async (properties: Properties, schema: EventSchema) => {
  // A field that is undefined never arrives, so it must not count as one of a wrong type.
  const sent: unknown = JSON.parse(JSON.stringify(properties))
  const { errors } = new Validator(schema as Schema, '7', false).validate(sent)
  return errors.map(({ instanceLocation, error }) => `${instanceLocation}: ${error}`)
}
