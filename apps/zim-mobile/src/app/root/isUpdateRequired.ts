import coerce from 'semver/functions/coerce'
import lt from 'semver/functions/lt'

const parse = (version: string) => coerce(version, { includePrerelease: true })

/** A minimum that cannot be read keeps nobody out. */
export const isUpdateRequired = (minimum: string, installed: string) => {
  if (!minimum) return false
  const [required, present] = [parse(minimum), parse(installed)]
  return required !== null && present !== null && lt(present, required)
}
