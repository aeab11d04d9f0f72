import { toArgumentName } from '@veltra/api/address'
import type { CamelCase } from '@veltra/api/operations/Operation'

/** These members, named as in our code: `first_name` becomes `firstName`. */
export const pickCamelCased = <Source extends object, Name extends keyof Source & string>(
  source: Source,
  names: readonly Name[],
) =>
  Object.fromEntries(names.map(name => [toArgumentName(name), source[name]])) as {
    [Key in Name as CamelCase<Key>]: Source[Key]
  }
