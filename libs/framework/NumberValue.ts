import { BigNumber } from 'bignumber.js'

/** Own settings, so that nobody else's change how money is counted. */
const Decimal = BigNumber.clone({
  DECIMAL_PLACES: 40,
  ROUNDING_MODE: BigNumber.ROUND_DOWN,
  EXPONENTIAL_AT: 1e9,
  // One record without an amount must not take its whole screen away.
  STRICT: false,
})

/** The form in which the state tree keeps a decimal. */
export interface NumberRecord {
  readonly value: string
  readonly decimals?: number
}

export type NumberInput = NumberValue | NumberRecord | number | string

const isRecord = (input: NumberInput): input is NumberRecord =>
  typeof input === 'object' && input !== null && !(input instanceof NumberValue)

const parse = (input: NumberInput): BigNumber => {
  if (input instanceof NumberValue) return input.exact
  return new Decimal(isRecord(input) ? input.value : input)
}

/**
 * An exact decimal for amounts, prices and fees. Digits beyond a number of decimals are cut, never rounded up, so that
 * no amount can grow past what is there. Its text never has an exponent. What is no number, or isn't there, is not finite:
 * it shows as nothing, and each comparison with it is false.
 *
 *   new NumberValue('0.1').add('0.2').toString() // '0.3'
 *   new NumberValue(1.239, 2).toString() // '1.23'
 */
export class NumberValue {
  /** @internal */
  readonly exact: BigNumber
  private readonly decimals?: number

  constructor(input: NumberInput, decimals?: number) {
    const exact = parse(input)
    this.exact = decimals === undefined ? exact : exact.decimalPlaces(decimals)
    const known = decimals ?? (isRecord(input) ? input.decimals : undefined)
    if (known !== undefined) this.decimals = known
  }

  add(other: NumberInput) {
    return new NumberValue(this.exact.plus(parse(other)).toFixed())
  }

  subtract(other: NumberInput) {
    return new NumberValue(this.exact.minus(parse(other)).toFixed())
  }

  multiply(other: NumberInput) {
    return new NumberValue(this.exact.times(parse(other)).toFixed())
  }

  /** A division by zero gives a value that is not finite; ask `isFinite` before showing or sending it. */
  divide(other: NumberInput, decimals?: number) {
    return new NumberValue(this.exact.div(parse(other)).toFixed(), decimals)
  }

  /** With `atMost`, a value that has fewer digits stays as short as it is; without, its text is filled with zeros. */
  withDecimals(decimals: number, atMost = false) {
    const cut = this.exact.decimalPlaces(decimals).toFixed()
    return atMost ? new NumberValue(cut) : new NumberValue(cut, decimals)
  }

  eq(other: NumberInput) {
    return this.exact.eq(parse(other))
  }

  gt(other: NumberInput) {
    return this.exact.gt(parse(other))
  }

  gte(other: NumberInput) {
    return this.exact.gte(parse(other))
  }

  lt(other: NumberInput) {
    return this.exact.lt(parse(other))
  }

  lte(other: NumberInput) {
    return this.exact.lte(parse(other))
  }

  isZero() {
    return this.exact.isZero()
  }

  isFinite() {
    return this.exact.isFinite()
  }

  toNumber() {
    return this.exact.toNumber()
  }

  toString() {
    return this.decimals === undefined ? this.exact.toFixed() : this.exact.toFixed(this.decimals)
  }

  toRecord(): NumberRecord {
    const value = this.exact.toFixed()
    return this.decimals === undefined ? { value } : { value, decimals: this.decimals }
  }
}
