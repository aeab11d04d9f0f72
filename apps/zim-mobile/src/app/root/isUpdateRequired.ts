import { compare, validate } from 'compare-versions'

/** A minimum that cannot be read keeps nobody out. */
export const isUpdateRequired = (minimum: string, installed: string) =>
  validate(minimum) && validate(installed) && compare(installed, minimum, '<')
